import { officeOf } from '../facts/companies'
import { recordId } from '../facts/ids'
import { biddersOf } from '../records/bidders'
import { committeeStateOf, COMPLETE, expertsOf, judgesOf } from '../records/experts'
import { bookingOf } from '../records/meetings'
import { ofSection, refuse, sectionOf, service } from '../service'
import type { World } from '../world'
import type { Section } from '../world/projects'
import { hasCome } from '../world/timeline'

const projectOf = (section: Section) => ({
  pingWeiRenShu: judgesOf(section),
  chouQuFangShi: 10,
  tongZhiFangShi: 10,
  xiangMuName: section.purchaseProjectName,
  xiangMuNo: section.purchaseProjectCode,
  xiangMuBatchNo: `${section.bidSectionCode}-ZJ`,
})

/** How the committee of a section was put together: one member was named, the others were drawn. */
function committeeOf(section: Section, world: World) {
  const experts = expertsOf(section)
  const representative = world.staff.filter(({ corpId }) => corpId === section.tendererId)[2]!
  const office = officeOf(world.subjects, section)
  const [, room] = bookingOf('', section).meetDetails
  const state = committeeStateOf(section, world) ?? refuse('尚未组建评标委员会')
  /** Nobody learns who they are before they meet. */
  const told = (fact = '') => (hasCome(section, 'evaluation', world) ? fact : '评标前保密')
  return {
    xiangMu: {
      ...projectOf(section),
      zhaoBiaoDaiLi: section.tenderAgencyName || section.tendererName,
      jingBanRen: office.name,
      jingBanRenPhone: office.phone,
      appointPwNum: 1,
      canAppoint: true,
    },
    biaoDuanList: [
      {
        biaoDuanName: section.bidSectionName,
        biaoDuanBianHao: section.bidSectionCode,
        huiYiTime: room?.meetingStartTime,
        huiYiEndTime: room?.meetingEndTime,
      },
    ],
    pbdqList: [
      {
        huiYiShiName: room?.meetKPBRoomBaseVo.roomName,
        huiYiShiDiZhi: room?.meetKPBRoomBaseVo.address,
        cqRenShu: judgesOf(section),
        zhiDingZhuanJiaList: [
          {
            zhuanJiaName: representative.employeeName,
            shenFenZheng: representative.certNo,
            mobile: representative.phone,
            gongZuoDanWei: section.tendererName,
          },
        ],
        zjcqZhuanYeList: experts.map(({ speciality, code, available }) => ({
          chouQuKuNum: '1',
          chouQuFangShi: projectOf(section).chouQuFangShi,
          zhuanYeName: speciality,
          zhuanYeCode: code,
          shengName: '云溪省',
          shiName: '岚川市',
          xianName: '滨江区',
          department: '',
          zhiChengName: '高级工程师',
          zhiYeZiGeName: '',
          keChouNum: available,
          niChouNum: 1,
          niChouNumBeforeChange: 1,
          chouQuZhuanYeGuid: '',
          yiChouNum: Number(state === COMPLETE),
        })),
      },
    ],
    chouQuQingKuangList: (state === COMPLETE ? experts : []).map(({ name, speciality, phone, employer }, index) => ({
      zhuanJiaName: told(name),
      zhuanYeName: speciality,
      mobile: told(phone),
      danWeiName: told(employer),
      chouQuNum: `0${index + 1}`,
      tongZhiJieGuo: 2,
      reason: '',
    })),
    hbdwList: biddersOf(section, world).map(({ name, code }) => ({
      danWeiName: name,
      danWeiBH: code,
      huiBiReason: '投标单位',
    })),
    hbzjList: biddersOf(section, world)
      .slice(0, 1)
      .map(({ contact }) => ({ name: contact.name, id: contact.certNo, huiBiReason: '在投标单位任职' })),
  }
}

/** The service that draws experts. Its path names it twice. */
export default service('/api/saas-zhuanjia/saas-zhuanjia', {
  'POST /trade/system/preViewPingBiaoHui': (bidSectionIds, call) =>
    Object.values(bidSectionIds)
      .map((id) => sectionOf(id, call))
      .filter((section) => committeeStateOf(section, call.world))
      .map((section) => ({
        ...projectOf(section),
        xiangMuGuid: recordId(section.bidSectionId, 'setBidEvaluationCommittee'),
        zuJianZhuanTai: committeeStateOf(section, call.world),
        pingWeiZongShu: judgesOf(section),
        zhuanJiaZongShu: expertsOf(section).length,
        buChouCiShu: 0,
        feiQiCiShu: 0,
      })),
  'POST /trade/system/queryXiangMu form': ofSection(committeeOf),
  'POST /trade/system/queryXiangMuByBusiniessId form': ofSection(committeeOf),
  'GET /trade/system/getChouQuKu': () => [
    { subjectCode: '1', subjectName: '岚川市综合评标专家库' },
    { subjectCode: '2', subjectName: '集团专家库' },
  ],
})
