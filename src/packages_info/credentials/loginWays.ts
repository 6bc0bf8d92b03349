import { reactive, ref, watch } from 'vue'
import { toast, toastError } from '@/kit'
import { loginApi } from '@/server/api/loginApi'
import { reg_telphone, validate, type ValidationRule } from '@/values/validation'
import { useCaptcha } from './captcha'
import { useCountdown } from '@/components/countdown'

/** The id of the phone app at the login server. */
export const CLIENT = 'appApplication'

const PHONE = [
  { required: true, message: '请输入账号' },
  { reg: reg_telphone, message: '账号格式错误' },
]

/** The typed values and the first error, which disappears with the next change. */
function useTyped<Typed extends Record<string, string>>(fields: Typed, rules: ValidationRule[]) {
  const typed = reactive(fields) as Typed
  const faults = ref<Partial<Record<keyof Typed, string>>>({})
  watch(typed, () => (faults.value = {}), { flush: 'sync' })

  function refuse(name: keyof Typed, reason?: string) {
    faults.value = { [name]: reason } as typeof faults.value
    toast(reason)
  }
  function check(): boolean {
    const wrong = rules.find((rule) => !validate(typed, [rule]).result)
    if (wrong) refuse(wrong.name, wrong.message)
    return !wrong
  }
  return { typed, faults, refuse, check }
}

/** Login with a password and a captcha. */
export function usePasswordLogin() {
  const { typed, faults, check } = useTyped({ username: '', password: '', verifyCode: '' }, [
    ...PHONE.map((rule) => ({ name: 'username', ...rule })),
    { name: 'password', required: true, message: '请输入密码' },
    { name: 'verifyCode', required: true, message: '请输入验证码' },
  ])
  const captcha = useCaptcha()

  const renew = () => {
    typed.verifyCode = ''
    return captcha.refresh()
  }
  return {
    typed,
    faults,
    check,
    form: () => ({ grant_type: 'password' as const, ...typed, uuid: captcha.key.value }),
    picture: captcha.picture,
    renew,
  }
}

/** Login with a code by text message. */
export function useCodeLogin() {
  const countdown = useCountdown()
  const { typed, faults, refuse, check } = useTyped({ telephone: countdown.phone ?? '', verifyCode: '' }, [
    ...PHONE.map((rule) => ({ name: 'telephone', ...rule })),
    { name: 'verifyCode', required: true, message: '请输入验证码' },
    { name: 'verifyCode', reg: /^\d{6}$/, message: '验证码为6位数字' },
  ])
  const isAsking = ref(false)

  async function askForCode() {
    if (isAsking.value || countdown.left.value !== undefined) return
    if (!reg_telphone.test(typed.telephone)) return refuse('telephone', '电话号码格式不正确')
    isAsking.value = true
    try {
      const { success } = await loginApi.handleGetCode({ telephone: typed.telephone, client_id: CLIENT })
      if (success) countdown.start(typed.telephone)
      else toast('获取验证码失败')
    } catch (error) {
      toastError(error)
    } finally {
      isAsking.value = false
    }
  }
  return {
    typed,
    faults,
    check,
    form: () => ({ grant_type: 'telephone' as const, username: typed.telephone, password: typed.verifyCode, ...typed }),
    secondsLeft: countdown.left,
    askForCode,
    renew: async () => void (typed.verifyCode = ''),
  }
}
