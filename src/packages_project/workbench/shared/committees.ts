import { CHOUQU_TYPE, COMMITTEE_NOTICE_TYPE, COMMITTEE_TYPE } from '@/domain/experts'
import { isCompete, type PurchaseFacts } from '@/domain/purchaseMode'
import { code } from '@/records'
import { acceptedList } from '@/server/accepted'
import { saasZhuanjiaApi } from '@/server/api/saasZhuanjiaApi'
import { listBlock } from '../blocks'
import { details } from '../links'

/** The evaluation committees. Online bidding has none. */
export const committees = (base: PurchaseFacts, sections: () => Promise<string[]>) =>
  listBlock('组建评委会', {
    when: !isCompete(base),
    ask: async () => acceptedList(saasZhuanjiaApi.preViewPingBiaoHui(await sections())),
    rows: [
      ['组建状态', 'zuJianZhuanTai', code(COMMITTEE_TYPE)],
      ['评委人数', 'pingWeiZongShu'],
      ['抽取方式', 'chouQuFangShi', code(CHOUQU_TYPE)],
      ['专家人数', 'zhuanJiaZongShu'],
      ['通知方式', 'tongZhiFangShi', code(COMMITTEE_NOTICE_TYPE)],
      ['补抽次数', 'buChouCiShu'],
      ['废弃次数', 'feiQiCiShu'],
    ],
    links: (committee) => details('setBidEvaluationCommittee', committee),
  })
