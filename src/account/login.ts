import { omit } from 'es-toolkit'
import { ask, toast, toastError, vault } from '@/kit'
import { reasonOf } from '@/server/accepted'
import { loginApi } from '@/server/api/loginApi'
import { clearStorageSync, session, type LoginForm, type LoginResult } from '@/session'
import { processStatusUtil } from './routing'
import { initUser, intoHostType } from './user'

const WRONG_PASSWORD = '0000999'

/**
 * Logs in. Tells whether a session has begun, and says why not. Who the user is and which screen comes next is found
 * out afterwards.
 */
export async function initLogin(form: LoginForm): Promise<boolean> {
  try {
    const result = await loginApi.handleLogin(form)
    if (result.access_token) {
      await initData(result, form, intoHostType)
      void leadOn()
      return true
    }
    toast(result.errCode === WRONG_PASSWORD ? '账号密码错误' : result.errMessage || '登录失败，请稍后重试')
  } catch (error) {
    toastError(error)
  }
  return false
}

/** Begins a session with what `load` brings. It is whole or does not begin. */
export async function initData(
  result: LoginResult,
  form: LoginForm,
  load: () => Promise<void>,
  clearing?: { refresh: boolean },
): Promise<void> {
  clearStorageSync(clearing)
  session.loginParam.set(omit(form, ['password', 'client_secret', 'verifyCode', 'code']))
  vault.set(form.password ?? '')
  session.token.set(result.access_token!)
  session.loginData.set(result)
  try {
    await load()
  } catch (error) {
    clearStorageSync(clearing)
    throw error
  }
}

/** Leads from the login screen to the next one. Whoever gets stuck learns why and can try again. */
async function leadOn(): Promise<void> {
  try {
    await initUser()
    await processStatusUtil()
  } catch (error) {
    // Whoever has been logged out meanwhile knows already.
    if (!session.token.get()) return
    const again = await ask({ title: '登录未完成', text: reasonOf(error), confirm: '重试', cancel: '重新登录' })
    if (again) return leadOn()
    clearStorageSync()
  }
}
