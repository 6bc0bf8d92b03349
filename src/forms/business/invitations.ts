import { BOND_METHOD } from '@/domain/bonds'
import { codes } from '@/domain/codes'
import { RELEASE_FORM_DEFAULT_OPTIONS } from '@/domain/notices'
import { isFramework } from '@/domain/purchaseMode'
import { derive, preset, sharing, type FieldRow } from '../preset'
import type { BusinessRule, FormModel } from '../rules'
import type { BusinessForm } from '../table'
import { announcementForms } from './announcements'
import { AMOUNT_OR_SHARE } from './common'

const letter = preset([
  ['inviteLetterName', '邀请函名称', 'input-string', 'r'],
  ['inviteIssueTime', '发送时间', 'datePicker', 'r'],
  ['releaseForm', '邀请函发布形式', 'radio', 'r', { options: RELEASE_FORM_DEFAULT_OPTIONS }],
  ['remarks', '邀请函信息', 'textarea', 'r'],
  ['attachmentGroupId', '邀请函附件', 'file'],
])

const TEXT_YES_NO = codes(['1', '是'], ['0', '否'])
const BOND_FIELDS = ['allowUnionEnterprise', 'needBidbond', 'bidBondAmount', 'bidBondChargeType']

const SENDING: FieldRow[] = [
  ['inviteIssueTime', '发送时间', 'datePicker', 'r'],
  ['replyEndTime', '答复截止时间', 'datePicker', 'r'],
]

const section = preset([
  ...SENDING,
  ['tenderDocGetStartTime', '文件获取开始时间', 'datePicker', 'r'],
  ['tenderDocGetEndTime', '文件获取截止时间', 'datePicker', 'r'],
  ['clarifyEndTime', '澄清截止时间', 'datePicker', 'r'],
  ['bidEndTime', '截标/开标时间', 'datePicker', 'r'],
  ['tradeAddress', '交易地点', 'input-string', 'd'],
  ['qualificationRequirement', '资格条件', 'textarea', 'r'],
  ['biddingScope', '标段/包内容', 'textarea', 'r'],
  ['reckonPrice', '概算价', 'input-number', 'dh', { format: 'money', unit: 6 }],
  ['allowUnionEnterprise', '是否允许联合体投标', 'radio', 'd', { options: TEXT_YES_NO }],
  ['needBidbond', '是否缴纳保证金', 'radio', 'd', { options: TEXT_YES_NO }],
  ['bidBondAmount', '投标保证金金额', 'input-number', 'd', { format: 'money' }],
  ['bidBondChargeType', '保证金收取方式', 'select', 'd', { options: BOND_METHOD }],
  ['protocolTerm', '协议期限', 'input-number', 'dh', { format: 'date', unit: 365, numberMin: 0 }],
])

const hasNoBond = (model: FormModel) => model.needBidbond !== '1'

const sectionRule: BusinessRule = {
  tenderDocGetStartTime: { hide: (_, options) => options.haveDocStatus },
  tenderDocGetEndTime: { hide: (_, options) => options.haveDocStatus },
  reckonPrice: { hide: (_, options) => !options.isShowReckonPrice },
  bidBondAmount: { ...AMOUNT_OR_SHARE, hide: hasNoBond },
  bidBondChargeType: { hide: hasNoBond },
  protocolTerm: { hide: (_, options) => !isFramework(options) },
}

/** An announcement opens the registration; a letter waits for the answers of those whom it invites. */
const compete = announcementForms.announcementBidFormByCompete!
const competeKeys = compete.preset.preset.map(({ key }) => key).filter((key) => !key.startsWith('registration'))

/** An invitation letter: the letter itself, and one form for each bid section. */
export const invitationForms: Record<string, BusinessForm> = {
  invitationLetterInfoForm: {
    codeList: ['CG-0081'],
    description: '邀请函-邀请函信息',
    preset: letter,
    rule: { inviteIssueTime: { emit: 'handleProjectInviteIssueTimeChange' } },
  },
  invitationLetterInfoFormByDirectEntrust: {
    codeList: ['CG-0085'],
    description: '邀请函-邀请函信息-直接委托',
    preset: derive(letter, { remove: ['remarks', 'attachmentGroupId'] }),
  },
  invitationLetterBidForm: {
    codeList: ['CG-0082'],
    description: '邀请函-标段信息',
    preset: section,
    rule: sectionRule,
  },
  invitationLetterBidFormByCompete: {
    codeList: ['CG-0083'],
    description: '邀请函-标段信息-竞价',
    preset: sharing(compete.preset, [...SENDING, ...competeKeys]),
    rule: { ...compete.rule, inviteIssueTime: { emit: 'handleBdInviteIssueTimeChange' } },
  },
  invitationLetterBidFormByDirectEntrust: {
    codeList: ['CG-0084'],
    description: '邀请函-标段信息-直接委托',
    preset: derive(section, {
      remove: [
        'replyEndTime',
        'tenderDocGetStartTime',
        'tenderDocGetEndTime',
        'clarifyEndTime',
        'bidEndTime',
        'qualificationRequirement',
        'biddingScope',
        ...BOND_FIELDS,
      ],
    }),
    rule: sectionRule,
  },
  invitationLetterBidFormByPre: {
    codeList: ['CG-0086'],
    description: '邀请函-标段信息-预审',
    preset: derive(section, { remove: BOND_FIELDS }),
    rule: sectionRule,
  },
}
