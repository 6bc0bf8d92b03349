import type { World } from '.'
import { recordId } from './ids'
import type { Section } from './projects'

const QUESTIONS = [
  {
    enquireTitle: '管廊防水等级与图纸说明不一致',
    content:
      '招标文件第三章 3.2.4 条要求管廊主体防水等级为一级，图纸 S-02 的设计说明为二级。两者造价相差较大，请明确按哪一项报价；如按一级执行，请补充变形缝和穿墙管的节点做法。',
    inquirerName: '岚川磐石建筑工程有限公司',
    contactName: '石敬川',
    contactPhone: '13800050666',
    auditStatus: 3,
    fileId: 'photo',
  },
  {
    enquireTitle: '工程量清单第 4.2.7 项单位是否有误',
    content: '该项单位为“米”，数量 18,600 与图纸体积相符，是否应为“立方米”？',
    inquirerName: '岚川安澜市政工程有限公司',
    contactName: '江予安',
    contactPhone: '13800050766',
    auditStatus: 1,
    fileId: '',
  },
]

/** The same suppliers ask about every other project. */
const ELSEWHERE = [
  {
    enquireTitle: '联合体成员的业绩是否计入',
    content: '资格条件要求近三年的同类业绩。以联合体参加时，成员各自完成的业绩能否累计？',
  },
  { enquireTitle: '现场踏勘能否增加一次', content: '我单位未能参加统一踏勘，能否在截标前另行安排一次？' },
]

/** What suppliers have asked about a section. Nobody has a question on the price competition. */
export const questionsOf = (section: Section, { time }: World) =>
  section.purchaseMode === 10
    ? []
    : QUESTIONS.map((question, index) => ({
        ...question,
        ...(section.purchaseProjectId !== '901' && ELSEWHERE[index]),
        id: recordId(section.bidSectionId, 'question', index + 1),
        bidSectionName: section.bidSectionName,
        bidSectionCode: section.bidSectionCode,
        tenderDocType: section.projectStage < 3 ? 1 : 2,
        enquireTime: time.day(-6 + index, '11:05'),
        enquireOverTime: time.day(4, '17:00'),
      }))
