import { getProjectBaseInfo } from '@/domain/services/project'
import { blocks, form, recordScreen, type DetailPageParams } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { getPremeetNotice, NOTHING, premeetCard, premeetFields, type PremeetNotice } from '../../shared/premeetNotice'

async function getProject(
  { purchaseProjectId }: DetailPageParams,
  notice: Promise<PremeetNotice>,
): Promise<object | undefined> {
  if (purchaseProjectId) return getProjectBaseInfo({ purchaseProjectId, projectStage: 3 })
  const bidSection = (await notice).bidSectionDTOList?.[0]?.id
  return accepted(purchaseExecuteApi.getBidSectionBaseInfo<object>({ bidSection }))
}

export default recordScreen({
  record: getPremeetNotice,
  more: { fields: premeetFields('CG-0093'), project: getProject, projectFields: premeetFields('CG-0092') },
  view: (notice, { projectFields, fields, project }) => [
    form('项目信息', projectFields, project, { empty: NOTHING }),
    blocks('标段/包信息', notice.bidSectionDTOList ?? [], sectionNames, { empty: NOTHING }),
    premeetCard(notice, fields),
  ],
})
