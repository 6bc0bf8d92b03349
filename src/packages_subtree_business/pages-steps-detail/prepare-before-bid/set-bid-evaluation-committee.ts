import { COMMITTEE_NOTICE_TYPE } from '@/domain/experts'
import { businessOptionSets } from '@/domain/optionSets'
import { isByAgency, isSelfOrganised } from '@/domain/purchaseMode'
import { blocks, card, code, exactCode, figure, recordScreen, rows, time, type DetailPageParams } from '@/records'
import { accepted, acceptedList } from '@/server/accepted'
import { saasZhuanjiaApi } from '@/server/api/saasZhuanjiaApi'
import { isOne, isPresent } from '@/values'

/** How a committee was formed. The field names are those of the expert service. */
interface CommitteeFormation {
  xiangMu: Committee
  biaoDuanList?: { biaoDuanName?: string; biaoDuanBianHao?: string; huiYiTime?: number; huiYiEndTime?: number }[] | null
  pbdqList?: ReviewVenue[] | null
  chouQuQingKuangList?: Drawn[] | null
  hbdwList?: { danWeiName?: string; danWeiBH?: string; huiBiReason?: string }[] | null
  hbzjList?: { name?: string; id?: string; huiBiReason?: string }[] | null
}

interface Committee {
  xiangMuName?: string
  xiangMuNo?: string
  xiangMuBatchNo?: string
  zhaoBiaoDaiLi?: string
  jingBanRen?: string
  jingBanRenPhone?: string
  pingWeiRenShu?: number
  appointPwNum?: number
  tongZhiFangShi?: number
  canAppoint?: boolean
  /** 10: experts are drawn at random. */
  chouQuFangShi?: number
}

interface ReviewVenue {
  huiYiShiName?: string
  huiYiShiDiZhi?: string
  cqRenShu?: number
  zhiDingZhuanJiaList?:
    { zhuanJiaName?: string; shenFenZheng?: string; mobile?: string; gongZuoDanWei?: string }[] | null
  zjcqZhuanYeList?: Condition[] | null
}

/** A group of experts, of whom some are drawn. */
interface Condition {
  chouQuKuNum?: string
  chouQuFangShi?: number
  zhuanYeName?: string
  zhuanYeCode?: string
  shengName?: string
  shiName?: string
  xianName?: string
  department?: string
  zhiChengName?: string
  zhiYeZiGeName?: string
  keChouNum?: number
  niChouNum?: number
  niChouNumBeforeChange?: number
  /** Set when the speciality was changed. */
  chouQuZhuanYeGuid?: string
  yiChouNum?: number
}

interface Drawn {
  zhuanJiaName?: string
  zhuanYeName?: string
  mobile?: string
  danWeiName?: string
  chouQuNum?: string
  tongZhiJieGuo?: number
  reason?: string
}

type Params = DetailPageParams<'xiangMuGuid'>

const AT_RANDOM = 10
const EMPTY = { empty: '暂无数据' }
const { chouquType, attendType } = businessOptionSets

const venue = (place: ReviewVenue, index: number, pools: object[]) =>
  card(`评标地点${index + 1}`, [
    rows('', place, [
      ['会议室', 'huiYiShiName'],
      ['详细地址', 'huiYiShiDiZhi'],
      ['评委人数', 'cqRenShu'],
    ]),
    blocks(
      '评委指定',
      place.zhiDingZhuanJiaList ?? [],
      [
        ['专家姓名', 'zhuanJiaName'],
        ['身份证号码', 'shenFenZheng'],
        ['联系方式', 'mobile'],
        ['工作单位', 'gongZuoDanWei'],
      ],
      EMPTY,
    ),
    blocks(
      '评委抽取',
      place.zjcqZhuanYeList ?? [],
      [
        ['抽取库', 'chouQuKuNum', code(pools as [])],
        ['抽取方式', 'chouQuFangShi', exactCode(chouquType)],
        ['专业名称', 'zhuanYeName'],
        ['专业编号', 'zhuanYeCode'],
        // Province, city and county. The slash of a missing one stays, so that a county is not taken for a city.
        [
          '专家所在地',
          ({ shengName, shiName, xianName }) => [shengName, shiName, xianName].join('/').replace(/^\/\/$/, ''),
        ],
        ['部门', 'department'],
        ['职称', 'zhiChengName'],
        ['执业资格', 'zhiYeZiGeName'],
        ['可抽人数', 'keChouNum', figure],
        ['拟抽人数', (each) => figure(each.chouQuZhuanYeGuid ? each.niChouNumBeforeChange : each.niChouNum)],
        ['已抽人数', 'yiChouNum', figure],
      ],
      EMPTY,
    ),
  ])

export default recordScreen({
  atOnce: 'all',
  async record({ xiangMuGuid, businessId }: Params) {
    const reply = xiangMuGuid
      ? saasZhuanjiaApi.tradeQueryXiangMu<CommitteeFormation>({ xiangMuGuid: businessId })
      : saasZhuanjiaApi.tradeQueryXiangMuByBusiniessId<CommitteeFormation>({ workFlowBusinessId: businessId })
    const formation = await accepted(reply)
    return formation?.xiangMu && formation
  },
  more: {
    async pools({ xiangMuGuid = '' }: Params) {
      const pools = saasZhuanjiaApi.getChouQuKu<{ subjectCode: string; subjectName: string }[]>({ xiangMuGuid })
      return (await acceptedList(pools)).map(({ subjectCode, subjectName: name }) => ({ code: subjectCode, name }))
    },
  },
  view(formation, { pools = [] }, params: DetailPageParams<'tenderOrganizeForm'>) {
    const committee = formation.xiangMu
    const { pingWeiRenShu, appointPwNum } = committee
    return [
      blocks(
        '抽取项目',
        formation.biaoDuanList ?? [],
        [
          ['标段/包名称', 'biaoDuanName'],
          ['标段/包编号', 'biaoDuanBianHao'],
          ['评审开始时间', 'huiYiTime', time],
          ['预计结束时间', 'huiYiEndTime', time],
        ],
        EMPTY,
      ),
      rows('基本信息', committee, [
        ['项目名称', 'xiangMuName'],
        ['项目编号', 'xiangMuNo'],
        ['组建申请编号', 'xiangMuBatchNo'],
        // Who reads it from a workbench or as a supervisor isn't told which of the two it is.
        [isSelfOrganised(params) ? '组建采购单位' : isByAgency(params) ? '组建代理机构' : '组建单位', 'zhaoBiaoDaiLi'],
        ['经办人', 'jingBanRen'],
        ['联系电话', 'jingBanRenPhone'],
        ['评委总数', 'pingWeiRenShu'],
        ['专家通知方式', 'tongZhiFangShi', code(COMMITTEE_NOTICE_TYPE)],
        ['抽取评委数量', () => isPresent(pingWeiRenShu) && figure(pingWeiRenShu! - (appointPwNum ?? 0))],
        ['指定评委数量', () => figure(appointPwNum ?? 0)],
        ['指定评审名单', ({ canAppoint }) => (isOne(canAppoint) ? '已确定' : '暂未确定')],
      ]),
      card(
        '抽取条件',
        formation.pbdqList?.map((place, index) => venue(place, index, pools)),
      ),
      Number(committee.chouQuFangShi) === AT_RANDOM &&
        blocks(
          '抽取专家名单',
          formation.chouQuQingKuangList ?? [],
          [
            ['专家姓名', 'zhuanJiaName'],
            ['评审专业', 'zhuanYeName'],
            ['联系方式', 'mobile'],
            ['工作单位', 'danWeiName'],
            ['抽取码', 'chouQuNum'],
            ['出席状态', 'tongZhiJieGuo', exactCode(attendType)],
            ['缺席原因', 'reason'],
          ],
          EMPTY,
        ),
      blocks(
        '回避单位',
        formation.hbdwList ?? [],
        [
          ['回避单位名称', 'danWeiName'],
          ['企业代码', 'danWeiBH'],
          ['回避原因', 'huiBiReason'],
        ],
        EMPTY,
      ),
      blocks(
        '回避专家',
        formation.hbzjList ?? [],
        [
          ['回避专家姓名', 'name'],
          ['身份证号', 'id'],
          ['回避原因', 'huiBiReason'],
        ],
        EMPTY,
      ),
    ]
  },
})
