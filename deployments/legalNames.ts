import type { LegalNames } from '@/server/deployment'

/** What the legal texts call by name, for every operator to fill in. Nothing is built while a 〔 〕 is left. */
export const legalNames: LegalNames = {
  version: '1',
  operator: {
    name: '〔运营公司〕',
    phone: '〔电话〕',
    registeredAddress: '〔注册地址〕',
    officeAddress: '〔办公地址〕',
  },
  developer: {
    name: '〔开发公司〕',
    founded: '〔成立年份〕',
    investor: '〔战略投资方〕',
    staff: '〔员工人数〕',
    customers: '〔客户名单〕',
    customerCount: '〔客户数量〕',
    countedIn: '〔客户数量的统计年份〕',
    team: {
      size: '〔技术服务团队人数〕',
      postgraduates: '〔研究生学历人数及占比〕',
      seniorEngineers: '〔高级工程师人数及占比〕',
      tenYears: '〔十年以上工作经验人数及占比〕',
    },
  },
  cloudVendor: { name: '〔云服务商〕', termsUrl: '〔云服务条款网址，以https://开头〕' },
}
