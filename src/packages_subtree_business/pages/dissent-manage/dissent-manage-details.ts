import { codes } from '@/domain/codes'
import { businessOptionSets } from '@/domain/optionSets'
import { blocks, exactCode, files, recordScreen, rows, time, type DetailPageParams } from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { optionName, readJson } from '@/values'
import { session } from '@/session'
import { sectionState, type DissentRecord } from '../../shared/dissents'

interface DissentAnswer {
  answerTitle?: string
  answererContent?: string
  answerFileId?: string
  replyStatus?: number
}

interface DissentOperationRecord {
  subjectName?: string
  modifyName?: string
  modifyTime?: number
  replyStatus?: number
  remarks?: string
  fileId?: string
}

const OPERATIONS = codes([1, '受理'], [3, '答复'], [6, '签收'], [7, '不予受理'], [8, '撤回'])

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId: id }: DetailPageParams<'prefix'>) =>
    accepted(purchaseExecuteApi.dissentGetDissentReplyBaseInfo<DissentRecord>({ id })),
  more: {
    reply: ({ businessId: dissentId }: DetailPageParams<'prefix'>) =>
      accepted(purchaseExecuteApi.dissentGetDissentReplyDetail2<DissentAnswer>({ dissentId })),
  },
  view: (dissent, { reply }, { prefix }: DetailPageParams<'prefix'>, canDecide) => [
    rows('查看异议', dissent, [
      ...plainSectionNames,
      ['发起单位', 'bidderName'],
      ['联系人', 'contactPerson'],
      ['联系电话', 'contactNumber'],
      ['异议阶段', 'sourceType', exactCode(businessOptionSets.sourceType)],
      ['异议发起时间', 'submitTime', time],
      ['异议截止时间', 'endTime', time],
      ['异议标题', 'title'],
      ['答复状态', 'replyStatus', exactCode(businessOptionSets.replyStatus)],
      ['异议内容', 'content'],
      ['项目异议书', 'projectFileId', files],
      ['其他附件', 'fileId', files],
    ]),
    rows('异议答复', reply ?? {}, [
      ['异议答复标题', 'answerTitle'],
      ['项目状态', 'replyStatus', sectionState],
      ['异议答复内容', 'answererContent'],
      ['异议答复函', 'answerFileId', files],
    ]),
    // The history only shows to people who don't have to decide.
    canDecide === false &&
      (prefix ?? session.identity.get()) === 'purchaseSystem' &&
      blocks('操作记录', readJson<DissentOperationRecord[]>(dissent.operationRecords) ?? [], [
        ['操作单位', 'subjectName'],
        ['操作人', 'modifyName'],
        ['操作时间', 'modifyTime', time],
        ['操作状态', 'replyStatus', (state) => optionName(state, OPERATIONS)],
        ['原因或建议', 'remarks'],
        ['附件', 'fileId', files],
      ]),
  ],
})
