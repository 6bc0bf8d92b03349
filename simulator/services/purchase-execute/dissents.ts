import { workday } from '../../facts/calendar'
import { paper } from '../../facts/ids'
import { ABOUT_DOCUMENT, dissentsOf } from '../../records/questions'
import { ofEachSection, ofSection, paged, refuse, service } from '../../service'
import type { World } from '../../world'
import type { Section } from '../../world/projects'

/** The todo about an objection leads to the first one of its section. */
const dissentOf = (section: Section, world: World, id: string) => {
  const all = dissentsOf(section, world)
  return all.find((one) => one.id === id) ?? all[0] ?? refuse('异议不存在')
}

/** Objections of suppliers, and the purchaser's replies. */
export default service('/api/purchase-execute', {
  'POST /{p}/dissent/findDissentForBid': ofSection((section, world) => paged(dissentsOf(section, world))),
  /** Supervisors have those about the candidates elsewhere. */
  'POST /jd/dissent/findDissentForBid': ofSection((section, world) =>
    paged(dissentsOf(section, world).filter(({ sourceType }) => sourceType === ABOUT_DOCUMENT)),
  ),
  'POST /{p}/dissent/getProjectDissentList': (params, call) =>
    paged((ofEachSection(dissentsOf)(params, call) as object[][]).flat()),
  'GET /{p}/dissent/getDissentReplyBaseInfo': ofSection((section, world, { id }) => {
    const dissent = dissentOf(section, world, id)
    const steps = [
      {
        replyStatus: 6,
        subjectName: section.tendererName,
        modifyName: section.purchaseProjectManagerName,
        remarks: '已收到',
      },
      {
        replyStatus: 1,
        subjectName: section.tendererName,
        modifyName: section.purchaseProjectManagerName,
        remarks: '符合受理条件',
      },
    ]
    const operationRecords = steps.map((step, index) => ({
      ...step,
      modifyTime: workday(dissent.submitTime, index, index ? '10:10' : '16:40'),
      fileId: index ? paper(section, '异议受理记录') : '',
    }))
    return { ...dissent, operationRecords: JSON.stringify(operationRecords) }
  }),
  'GET /cg/dissent/getDissentReplyDetail2': ofSection((section, world, { dissentId }) => {
    const { answer } = dissentOf(section, world, dissentId)
    const [answerTitle, answererContent] = answer
    return { answerTitle, answererContent, answerFileId: answerTitle && paper(section, answerTitle), replyStatus: 1 }
  }),
})
