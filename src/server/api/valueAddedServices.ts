import { session } from '@/session'
import { acceptedList } from '../accepted'
import { endpoints } from '../endpoints'

const { post } = endpoints()
const ask = post('/{as}/appreciationService/getList')

/** Data services about suppliers that a company can subscribe to. */
const SERVICES = ['enterpriseRickInfomationZhongZi', 'quotationReferencePriceQueryZhongZi', 'enterpriseCreditCertificationZhongZi', 'priceRiskQueryZhongZi']

/** Whether the user's company can use each of these services. It can, unless the platform says no. */
export async function appreciationServiceGetList(): Promise<Record<string, string>> {
  const subject = session.user.get()?.subjectInfo
  if (!subject) throw new Error('未选择主体')
  const body = { vendorCode: 'zhongziData', companyCode: subject.code }
  const rows = await acceptedList(ask<{ code: string; openState: string }[]>(body))
  const states = new Map(rows.map(({ code, openState }) => [code, openState]))
  return Object.fromEntries(SERVICES.map((code) => [code, states.get(code) ?? 'open']))
}
