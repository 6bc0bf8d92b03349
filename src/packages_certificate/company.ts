import { acceptedList } from '@/server/accepted'
import { caServerApi } from '@/server/api/caServerApi'
import { session, type CaCompany } from '@/session'
import { caUser, caVendor } from './session'
import { ALL, type CertOrder, type ServerCert } from './tw'
import { TIAN_WEI_BUSINESS, TIAN_WEI_CODE } from './vendors'

/** The company whose certificates are managed. Natural persons have none, nor who was refused the list. */
function managedCompany(): CaCompany {
  const company = session.companyData.get()
  if (!company) throw new Error('请先在“证书管理”中切换到要管理的公司')
  return company
}

/** The parameters that identify the company to the CA server. */
function companyQuery() {
  const { factory_type, platform_id } = caVendor().factory
  return {
    factory_type,
    platform_id,
    business_type: factory_type === TIAN_WEI_CODE ? TIAN_WEI_BUSINESS : 1,
    user_id: caUser().id,
    qiYe_code: managedCompany().company_code,
  }
}

/** The company's certificates that are not installed yet. */
export const companyOrders = async () => acceptedList(caServerApi.caCertOrderList<CertOrder[]>(companyQuery()))

/** The phone numbers of the people who manage the company's certificates. */
export async function companyAdministrators(): Promise<string[]> {
  const { company_code } = managedCompany()
  const { project_type_login: project_type } = caVendor().factory
  const query = { user_id: caUser().id, type: 1, company_code, project_type, ...ALL }
  const administrators = await acceptedList(caServerApi.caUserAdminOrComList<{ phone: string }[]>(query))
  return administrators.map(({ phone }) => phone)
}

export type CompanyCert = ServerCert & Pick<CertOrder, 'install_name' | 'install_phone'>

export const companyCertificates = async () =>
  acceptedList(caServerApi.caApicertList<CompanyCert[]>({ ...companyQuery(), ...ALL }))
