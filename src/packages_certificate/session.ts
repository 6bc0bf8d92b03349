import { mapKeys } from 'es-toolkit'
import { device, toast } from '@/kit'
import { listOf } from '@/server/accepted'
import { caServerApi } from '@/server/api/caServerApi'
import { session, type CaCompany, type CaUser } from '@/session'
import { vendorOf } from './vendors'

/** The CA server takes only the first characters of a password. */
const PASSWORD_LENGTH = 12

/**
 * Logs in to the CA server with the app's account and password. If that is refused, the password is set there, and the
 * login tried once more, because the account may be new there or have an old one. Only a password with which the person
 * has logged in to the app is set, not one that was typed here.
 */
export async function initCALogin(type: string, password: string, isTyped: boolean): Promise<void> {
  if (!password) throw new Error('请输入登录密码')
  const { platform_id, factory_type, project_type_login: project_type } = vendorOf(type).factory
  const { username, telephone } = session.loginParam.get() ?? {}
  const phone_num = username ?? telephone
  const caPassword = password.slice(0, PASSWORD_LENGTH)
  const phone = { device_type: device.platform === 'ios' ? 1 : 0, device_model: device.model, registration_id: '' }
  const logIn = () =>
    caServerApi.caUserLogin<{ user: object }>({
      phone_num,
      password: caPassword,
      ...phone,
      platform_id,
      factory_type,
      project_type,
    })

  let login = await logIn()
  if (!login.success) {
    session.caData.remove()
    session.companyData.remove()
    if (isTyped) throw new Error('登录密码未通过验证。如确认无误，请退出后用密码重新登录，再使用证书')
    const set = await caServerApi.caApiUserPasswordSet({
      phone_num,
      password: caPassword,
      confirm_password: caPassword,
    })
    if (set.success) login = await logIn()
    if (!set.success || !login.success) return void toast((set.success ? login : set).errMessage || 'CA登录失败')
  }

  const user = mapKeys(login.data?.user ?? {}, (_, key) => withUnderscores(key)) as unknown as CaUser
  const first = { user_id: user.id, type: 0, project_type, page: 1, page_size: 1 }
  const companies = await caServerApi.caUserAdminOrComList<CaCompany[]>(first)
  session.caData.set(user)
  // People have certificates of their own, too, so a refused list of companies keeps nobody out.
  if (!companies.success) return
  const [company] = listOf(companies.data)
  if (company) session.companyData.set(company)
  else session.companyData.remove()
}

/** apiToken gives api_token. */
const withUnderscores = (key: string) => key.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`)

export function caUser(): CaUser {
  const user = session.caData.get()
  if (!user) throw new Error('CA登录未成功，请返回后重新登录')
  return user
}

/** Parameters that the CA server needs with almost every call. */
export const caKeys = () => {
  const { id: user_id, api_token } = caUser()
  return { user_id, api_token }
}

/** The vendor of the present CA login. */
export const caVendor = () => vendorOf(session.factoryType.get())
