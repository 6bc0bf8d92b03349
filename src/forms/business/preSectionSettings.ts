import { codes } from '@/domain/codes'
import { preBidConfigMap } from '@/domain/processSettings'
import { sharing } from '../preset'
import type { FormModel } from '../rules'
import type { BusinessForm } from '../table'
import { settingFrom } from './common'
import { sectionSettingForms, settles } from './sectionSettings'

const setting = settingFrom(preBidConfigMap)

const isElectronic = (model: FormModel) => model.preProcessControl === 1
const isFetchedOffline = (model: FormModel) => model.preDocGetMethod === 2
const hasNoOpening = (model: FormModel) => model.preHaveBidOpenStep === 0
const isOpenedOffline = (model: FormModel) => model.preOpenMethod !== 1

const ON_PAPER = { preHaveBidOpenStep: 1, preOpenMethod: 2, preEvaluationForm: 2 }

/** How the pre-qualification of a bid section runs. */
export const preSectionSettingForms: Record<string, BusinessForm> = {
  projectBidPreConfigForm: {
    codeList: ['CG-004'],
    description: '项目立项-标段-预审标段配置信息',
    preset: sharing(sectionSettingForms.projectBidPostConfigForm!.preset, [
      setting('preReckonPricePublicity', '预算价公示'),
      setting('preIsNeedRegistration', '是否需要报名'),
      setting('preLeastSignUpBidderNum', '最少报名人数', 'rh'),
      setting('preMaxInviteNum', '最大邀请数量'),
      setting('preShowPotentialBidder', '潜在投标人展示'),
      setting('preViewBidderInfo', '查看投标人信息'),
      setting('preProcessControl', '流程控制'),
      setting('preDocGetMethod', '预审文件获取'),
      setting('preDocUploadStep', '预审文件上传环节'),
      setting('preUseBraidTool', '文件是否使用在线编制'),
      setting('preBidForm', '文件递交形式'),
      ['preNeedEncrypt', '投标文件是否需要加密', 'radio', 'r', { options: codes([false, '否'], [true, '是']) }],
      setting('preHaveMeetingReservation', '是否有会议预约'),
      setting('preMeetingReservationStep', '会议预约环节'),
      setting('preHaveBidOpenStep', '是否有开启环节'),
      setting('preOpenMethod', '开启形式'),
      'havePlanStage',
      'haveProjectPlan',
      setting('preBidOpenPublicQuote', '开标时是否公布投标报价'),
      setting('prePublicBidderWhenBidOpen', '开标时是否公开投标单位'),
      setting('preIsContinueBidOpen', '截标时未满足家数继续开标'),
      setting('preEvaluationForm', '评审形式'),
    ]),
    rule: {
      preIsNeedRegistration: { hide: (_, options) => options.purchaseSubmitType !== 1 },
      preLeastSignUpBidderNum: { hide: (model) => ![1, 2].includes(model.preIsNeedRegistration) },
      preMaxInviteNum: { hide: (_, options) => options.purchaseSubmitType !== 2 },
      preProcessControl: {
        change: settles(1, {
          preDocGetMethod: 1,
          preUseBraidTool: 1,
          preBidForm: 1,
          preHaveBidOpenStep: 1,
          preOpenMethod: 1,
          preEvaluationForm: 1,
        }),
      },
      preDocGetMethod: {
        disabled: isElectronic,
        change: settles(2, { ...ON_PAPER, preBidForm: 2 }),
        emit: 'handleGetChange',
      },
      preDocUploadStep: {
        hide: (model, options) => isFetchedOffline(model) || options.purchaseSubmitTypeByPost === 2,
      },
      preUseBraidTool: { hide: isFetchedOffline },
      preBidForm: {
        disabled: (model) => isElectronic(model) || isFetchedOffline(model),
        change: settles(2, ON_PAPER),
      },
      preNeedEncrypt: { hide: (model) => model.preBidForm !== 1, disabled: hasNoOpening },
      preMeetingReservationStep: { hide: (model) => ![1, 2].includes(model.preHaveMeetingReservation) },
      preHaveBidOpenStep: {
        disabled: (model) => model.preBidForm === 2,
        change(has, model) {
          if (has === 0 && model.preBidForm === 1)
            Object.assign(model, { preOpenMethod: 1, preBidOpenPublicQuote: 1, preNeedEncrypt: false })
        },
      },
      preOpenMethod: {
        hide: hasNoOpening,
        disabled: (model) => isElectronic(model) || model.preBidForm === 2,
        change: settles(2, { preEvaluationForm: 2 }),
      },
      preBidOpenPublicQuote: {
        hide: (model) => hasNoOpening(model) || isOpenedOffline(model),
        change: settles(1, { prePublicBidderWhenBidOpen: 1 }),
      },
      prePublicBidderWhenBidOpen: { hide: (model) => model.preBidOpenPublicQuote !== 0 },
      preIsContinueBidOpen: { hide: isOpenedOffline },
      preEvaluationForm: { disabled: (model) => isElectronic(model) || model.preOpenMethod === 2 },
      havePlanStage: sectionSettingForms.projectBidPostConfigForm!.rule!.havePlanStage!,
      haveProjectPlan: sectionSettingForms.projectBidPostConfigForm!.rule!.haveProjectPlan!,
    },
  },
}
