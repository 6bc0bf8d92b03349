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
  developer: { name: '〔开发公司〕', investor: '〔战略投资方〕', customers: '〔客户名单〕' },
  cloudVendor: { name: '〔云服务商〕', termsUrl: '〔云服务条款网址，以https://开头〕' },
}
