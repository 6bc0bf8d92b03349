import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'TENDER_PATH', lapsed: 'byScreen' })

/** Invitation-letter view, catalogue dictionary, subject business types. */
export const inviteLetterDictApi = {
  getInviteLetterInfo: get('/tb/inviteletter/view'),
  getDictTypeCodeByParentId: post('/noauth/platformDictConfig/purchaseCatalogue/getDictTypeCodeByParentId', {
    service: 'DICT_PATH',
    notToken: true,
  }),
  getDoAuthSubjectBussinessTypebyTenantId: get('/center/human/subject/getDoAuthSubjectBussinessTypebyTenantId', { service: 'SUBJECT_PATH', at: 'center' }),
}
