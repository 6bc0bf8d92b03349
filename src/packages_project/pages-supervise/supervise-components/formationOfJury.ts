import { blocks, recordScreen } from '@/records'
import { acceptedList } from '@/server/accepted'
import { saasZhuanjiaApi } from '@/server/api/saasZhuanjiaApi'
import { committeeLink } from '../../supervision/committee'

const OF_SUPERVISION = 5

/** How the evaluation committees of a section were formed. */
export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId }) => acceptedList(saasZhuanjiaApi.preViewPingBiaoHui([bidSectionId])),
  view: (committees, _, params) =>
    blocks(
      '',
      committees,
      [
        ['项目名称', 'xiangMuName'],
        ['项目编号', 'xiangMuNo'],
        ['组建申请编号', 'xiangMuBatchNo'],
      ],
      {
        details: ({ xiangMuGuid }) =>
          committeeLink(params, { pageType: OF_SUPERVISION, xiangMuGuid, businessId: xiangMuGuid }),
      },
    ),
})
