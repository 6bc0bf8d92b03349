import { reactive, ref } from 'vue'
import { toast, toastError } from '@/kit'
import { loginApi } from '@/server/api/loginApi'
import { reg_telphone } from '@/values/validation'
import { useCaptcha } from './captcha'
import { useCountdown } from '@/components/countdown'

/** The phone app, as the login server knows it. */
export const CLIENT = 'appApplication'

const PHONE = [
  { required: true, message: '请输入账号' },
  { reg: reg_telphone, message: '账号格式错误' },
]

/** With a password, and the text of a picture against machines. */
export function usePasswordLogin() {
  const typed = reactive({ username: '', password: '', verifyCode: '' })
  const captcha = useCaptcha()

  const renew = () => {
    typed.verifyCode = ''
    return captcha.refresh()
  }
  return {
    typed,
    rules: [
      ...PHONE.map((rule) => ({ name: 'username', ...rule })),
      { name: 'password', required: true, message: '请输入密码' },
      { name: 'verifyCode', required: true, message: '请输入验证码' },
    ],
    form: () => ({ grant_type: 'password' as const, ...typed, uuid: captcha.key.value }),
    picture: captcha.picture,
    renew,
  }
}

/** With a code that comes as a text message. */
export function useCodeLogin() {
  const typed = reactive({ telephone: '', verifyCode: '' })
  const countdown = useCountdown()
  const isAsking = ref(false)

  async function askForCode() {
    if (isAsking.value || countdown.left.value !== undefined) return
    if (!reg_telphone.test(typed.telephone)) return toast('电话号码格式不正确')
    isAsking.value = true
    try {
      const { success } = await loginApi.handleGetCode({ telephone: typed.telephone, client_id: CLIENT })
      if (success) countdown.start()
      else toast('获取验证码失败')
    } catch (error) {
      toastError(error)
    } finally {
      isAsking.value = false
    }
  }
  return {
    typed,
    rules: [
      ...PHONE.map((rule) => ({ name: 'telephone', ...rule })),
      { name: 'verifyCode', required: true, message: '请输入验证码' },
      { name: 'verifyCode', reg: /^\d{6}$/, message: '验证码为6位数字' },
    ],
    form: () => ({ grant_type: 'telephone' as const, username: typed.telephone, password: typed.verifyCode, ...typed }),
    secondsLeft: countdown.left,
    askForCode,
    renew: async () => void (typed.verifyCode = ''),
  }
}
