import { codes } from './codes'

// Evaluation committees
/** How experts come into a committee (抽取). */
export const CHOUQU_TYPE = codes([10, '随机抽取'], [20, '直接指定'], [30, '双随机抽取'])
export const COMMITTEE_NOTICE_TYPE = codes([10, '语音通知'], [20, '人工通知'])

/** How far the forming of a committee has come. `replacing` is what code 70 is called, `waiting` code 12. */
export const committeeStates = (replacing: string, waiting = '待补抽') =>
  codes(
    [5, '未提交'],
    [7, '已驳回'],
    [8, '审批中'],
    [9, '审批不通过'],
    [10, '未抽取'],
    [12, waiting],
    [20, '抽取中'],
    [30, '抽取完成人数不够'],
    [40, '抽取完成人数已够'],
    [50, '通知中'],
    [60, '通知完成人数不够'],
    [65, '抽取暂停'],
    [70, replacing],
    [71, '等待换专家'],
    [75, '已换完专业'],
    [90, '通知完成人数已够'],
    [100, '已废弃'],
  )
export const COMMITTEE_TYPE = committeeStates('等待换专业', '待抽取')
