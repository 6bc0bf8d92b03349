import { sectionOf, service } from '../service'
import { recordId } from '../world/ids'
import { reached } from '../world/steps'

/** The service that draws experts. Its path names it twice. */
export default service('/api/saas-zhuanjia/saas-zhuanjia', {
  'POST /trade/system/preViewPingBiaoHui': (bidSectionIds, call) =>
    Object.values(bidSectionIds)
      .map((id) => sectionOf(id, call))
      .filter((section) => reached(section, 'tender'))
      .map((section) => ({
        xiangMuGuid: recordId(section.bidSectionId, 'setBidEvaluationCommittee'),
        zuJianZhuanTai: reached(section, 'opening') ? 90 : 12,
        pingWeiZongShu: 5,
        chouQuFangShi: 10,
        zhuanJiaZongShu: 4,
        tongZhiFangShi: 10,
        buChouCiShu: 1,
        feiQiCiShu: 0,
      })),
})
