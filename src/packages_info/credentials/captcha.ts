import { ref } from 'vue'
import { loginApi } from '@/server/api/loginApi'

/** A picture with a text to type, and the key under which the server remembers that text. */
export function useCaptcha() {
  const key = ref('')
  const picture = ref('')
  let latest = 0

  /** Loads a new picture. If that fails, the old one can't be used any more either. */
  async function refresh(): Promise<void> {
    const mine = ++latest
    key.value = ''
    try {
      const next = await fetchCaptcha()
      if (mine !== latest) return
      key.value = next.key
      picture.value = next.picture
    } catch (error) {
      if (mine === latest) picture.value = ''
      throw error
    }
  }
  return { key, picture, refresh }
}

async function fetchCaptcha() {
  const { success, data: key } = await loginApi.captchaKey<string>()
  const reply = success && key ? await loginApi.captchaImage({ uuid: key }) : {}
  if (!(reply instanceof ArrayBuffer)) throw new Error(reply.errMessage || '获取验证码失败')
  return { key: key!, picture: `data:image/jpeg;base64,${btoa(String.fromCharCode(...new Uint8Array(reply)))}` }
}
