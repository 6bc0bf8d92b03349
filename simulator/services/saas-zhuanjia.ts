import { ofSection, refuse, sectionOf, service } from '../service'
import type { World } from '../world'
import { biddersOf } from '../world/bidders'
import { expertsOf } from '../world/experts'
import { recordId } from '../world/ids'
import { awardDates, type Section } from '../world/projects'
import { reached } from '../world/steps'

const COMMITTEE = { pingWeiRenShu: 5, chouQuFangShi: 10, tongZhiFangShi: 10 }

const projectOf = (section: Section) => ({
  ...COMMITTEE,
  xiangMuName: section.purchaseProjectName,
  xiangMuNo: section.purchaseProjectCode,
  xiangMuBatchNo: `${section.bidSectionCode}-ZJ`,
})

/** How the committee of a section was put together: one member was named, the others were drawn. */
function committeeOf(section: Section, world: World) {
  const experts = expertsOf(section)
  if (!experts.length) refuse('尚未组建评标委员会')
  return {
    xiangMu: {
      ...projectOf(section),
      zhaoBiaoDaiLi: section.tenderAgencyName || section.tendererName,
      jingBanRen: section.purchaseProjectManagerName,
      jingBanRenPhone: section.purchaseProjectManagerPhone,
      appointPwNum: 1,
      canAppoint: true,
    },
    biaoDuanList: [
      {
        biaoDuanName: section.bidSectionName,
        biaoDuanBianHao: section.bidSectionCode,
        huiYiTime: section.bidOpenTime + 4 * 3_600_000,
        huiYiEndTime: awardDates(section).evaluated,
      },
    ],
    pbdqList: [
      {
        huiYiShiName: '第五评标室',
        huiYiShiDiZhi: '岚川市公共资源交易中心 5 楼东区',
        cqRenShu: experts.length,
        zhiDingZhuanJiaList: [
          {
            zhuanJiaName: '高敏言',
            shenFenZheng: '429099199203070021',
            mobile: '13800050167',
            gongZuoDanWei: section.tendererName,
          },
        ],
        zjcqZhuanYeList: experts.map(({ speciality }, index) => ({
          chouQuKuNum: '1',
          chouQuFangShi: index === 3 ? 30 : 10,
          zhuanYeName: speciality,
          zhuanYeCode: `A0${index + 1}`,
          shengName: '云溪省',
          shiName: '岚川市',
          xianName: '滨江区',
          department: '',
          zhiChengName: '高级工程师',
          zhiYeZiGeName: '',
          keChouNum: 36 - index * 7,
          niChouNum: 1,
          niChouNumBeforeChange: 1,
          chouQuZhuanYeGuid: '',
          yiChouNum: 1,
        })),
      },
    ],
    chouQuQingKuangList: experts.map(({ name, speciality, phone, employer }, index) => ({
      zhuanJiaName: name,
      zhuanYeName: speciality,
      mobile: phone,
      danWeiName: employer,
      chouQuNum: `0${index + 1}`,
      tongZhiJieGuo: index === 3 ? 1 : 2,
      reason: index === 3 ? '出差在外' : '',
    })),
    hbdwList: biddersOf(section, world).map(({ name, code }) => ({
      danWeiName: name,
      danWeiBH: code,
      huiBiReason: '投标单位',
    })),
    hbzjList: [{ name: '石敬川', id: '429099197511020033', huiBiReason: '在投标单位任职' }],
  }
}

/** The service that draws experts. Its path names it twice. */
export default service('/api/saas-zhuanjia/saas-zhuanjia', {
  'POST /trade/system/preViewPingBiaoHui': (bidSectionIds, call) =>
    Object.values(bidSectionIds)
      .map((id) => sectionOf(id, call))
      .filter((section) => reached(section, 'tender'))
      .map((section) => ({
        ...projectOf(section),
        xiangMuGuid: recordId(section.bidSectionId, 'setBidEvaluationCommittee'),
        zuJianZhuanTai: reached(section, 'opening') ? 90 : 12,
        pingWeiZongShu: COMMITTEE.pingWeiRenShu,
        zhuanJiaZongShu: expertsOf(section).length,
        buChouCiShu: 1,
        feiQiCiShu: 0,
      })),
  'POST /trade/system/queryXiangMu form': ofSection(committeeOf),
  'POST /trade/system/queryXiangMuByBusiniessId form': ofSection(committeeOf),
  'GET /trade/system/getChouQuKu': () => [
    { subjectCode: '1', subjectName: '岚川市综合评标专家库' },
    { subjectCode: '2', subjectName: '集团专家库' },
  ],
})
