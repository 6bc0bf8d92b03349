import type { Section } from './projects'

const HOUR = 3_600_000
const BIDDING = 10

const rooms = {
  opening: {
    roomName: '第二开标室',
    roomCode: 'KB-302',
    address: '岚川市公共资源交易中心 3 楼',
    meetingTypeName: '开标、远程解密',
  },
  evaluation: {
    roomName: '第五评标室',
    roomCode: 'PB-511',
    address: '岚川市公共资源交易中心 5 楼东区',
    meetingTypeName: '评标、专家隔夜评审',
  },
}

/** The rooms in which the bids for a section are opened and evaluated. Price competitions are opened only. */
export function bookingOf(mainId: string, section: Section) {
  const { bidSectionCode, bidSectionName, bidOpenTime, purchaseMode } = section
  const isOpenedOnly = purchaseMode === BIDDING
  return {
    mainId,
    meetingName: `${section.purchaseProjectName}${isOpenedOnly ? '开标' : '开标及评标'}`,
    meetingType: isOpenedOnly ? '1' : '1,2',
    contacts: section.purchaseProjectManagerName,
    contactPhone: section.purchaseProjectManagerPhone,
    meetBidSectionKPBDetails: [{ bidSectionCode, bidSectionName, openBidTime: bidOpenTime }],
    meetDetails: [
      {
        meetingType: 1,
        isExclusive: 0,
        personReserveNum: 18,
        computerReserveNum: 4,
        meetingStartTime: bidOpenTime - HOUR / 2,
        meetingEndTime: bidOpenTime + 2 * HOUR,
        comment: '请提前调试投影和签到设备。',
        meetKPBRoomBaseVo: rooms.opening,
      },
      {
        meetingType: 4,
        isExclusive: 1,
        personReserveNum: 7,
        computerReserveNum: 7,
        meetingStartTime: bidOpenTime + 4 * HOUR,
        meetingEndTime: bidOpenTime + 32 * HOUR,
        comment: '',
        meetKPBRoomBaseVo: rooms.evaluation,
      },
    ].slice(0, isOpenedOnly ? 1 : 2),
  }
}
