import { fetchFormJsonCommon } from '@/forms/definition'
import type { FormModel } from '@/forms/rules'
import { form, recordScreen, type DetailPageParams } from '@/records'
import { acceptedAnyway } from '@/server/accepted'
import { saasContractManagementSystemApi } from '@/server/api/saasContractManagementSystemApi'
import { classOf, textLink, getClasses, timeSlots } from '../../shared/contracts'

interface ContractTemplateRecord extends FormModel {
  tradeDomainTemplateSettingId?: string
  wpsFileId?: string
}

/** Some refusals bring the template all the same. */
function getTemplate({ businessId, busTypeOld }: DetailPageParams): Promise<ContractTemplateRecord> {
  const query = { id: businessId, businessType: busTypeOld }
  return acceptedAnyway(saasContractManagementSystemApi.queryContractTempleteDetial<ContractTemplateRecord>(query))
}

export default recordScreen({
  atOnce: 'all',
  record: getTemplate,
  more: {
    fields: async ({ businessId }: DetailPageParams, recordPromise: Promise<ContractTemplateRecord>) =>
      fetchFormJsonCommon({
        formCode: 'CT-0003',
        businessId: businessId || (await recordPromise).tradeDomainTemplateSettingId,
      }),
    templateTypeList: getClasses,
  },
  view: (template, { fields, ...lists }) => [
    form(
      '基本信息',
      fields,
      { ...template, templateType: classOf(template) },
      { options: lists, slots: timeSlots(template, 'templateStartTime', 'templateEndTime'), isPtFile: true },
    ),
    !!template.wpsFileId && textLink('查看模板正文', '查看模板', template.wpsFileId),
  ],
})
