import { h } from 'vue'
import { isSelfOrganised } from '@/domain/purchaseMode'
import { useQuery } from '@/kit'
import { blocks, form, recordScreen, type DetailPageParams } from '@/records'
import { memberRows } from '@/records/business/sectionRows'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { projectChoices, projectFields, type PurchaseProject } from '../../shared/projectChoices'
import PurchaseAgain from '../../shared/PurchaseAgain.vue'

type Params = DetailPageParams<'prefix'>

/**
 * The fields of the project, without the requirements for suppliers, and without the agency's contract if there is no
 * agency.
 */
async function baseFields(params: Params, recordPromise: Promise<PurchaseProject>) {
  const needless = ['supplierBasicRequirement', isSelfOrganised(await recordPromise) && 'contractId']
  return (await projectFields(() => '500')(params, recordPromise)).filter(({ key }) => !needless.includes(key))
}

const Project = recordScreen({
  approval: 'none',
  record: ({ businessId: id, prefix: identity }: Params): Promise<PurchaseProject> =>
    accepted(purchaseExecuteApi.purchaseProjectInfo<PurchaseProject>({ id }, { identity })),
  more: {
    fields: baseFields,
    unitFields: projectFields(() => '501'),
    async sections({ purchaseProjectId, prefix: identity }: Params, recordPromise: Promise<PurchaseProject>) {
      const query = { purchaseProjectId: purchaseProjectId ?? (await recordPromise).id }
      return acceptedList(
        purchaseExecuteApi.bidSectionGetList<{ bidSectionName?: string; bidSectionCode?: string }[]>(query, {
          identity,
        }),
      )
    },
    ...projectChoices,
  },
  view: (project, { fields, unitFields, sections, ...options }) => [
    form('项目基本信息', fields, project, { options }),
    form('采购单位信息', unitFields, project),
    blocks('项目组成员', project.memberList ?? [], memberRows),
    blocks('标段/包信息', sections, sectionNames),
  ],
})

/** With `rePurchase`, a new project is made first, for failed sections that are purchased again. */
export default (props: { detailProps?: object }) =>
  h(useQuery().projectMethodType === 'rePurchase' ? PurchaseAgain : Project, props)
