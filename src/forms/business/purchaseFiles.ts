import { codes } from '@/domain/codes'
import { preset } from '../preset'
import { from, type FormOptions } from '../rules'
import type { BusinessForm } from '../table'

const isFreeOfCharge = (options: FormOptions) => options.isHasDocPrice !== true

/** The procurement file, its sale, and its changes and clarifications. */
export const purchaseFileForms: Record<string, BusinessForm> = {
  purchaseFileBaseForm: {
    codeList: ['CG-1003'],
    description: '文件-基本信息',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string', 'r'],
      ['purchaseProjectCode', '项目编号', 'input-string', 'r'],
      ['tendererName', '采购单位', 'input-string', 'r'],
      ['tenderAgencyName', '代理机构', 'input-string', 'r'],
      ['purchaseProjectManagerName', '项目经理', 'input-string', 'r'],
      ['contactNumber', '联系电话', 'input-string', 'r'],
      ['fileName', '招标文件名称', 'input-string', 'r'],
      [
        'tenderDocChargeType',
        '招标文件收费方式',
        'radio',
        'r',
        { options: codes(['1', '按标段/包'], ['2', '按文件'], ['3', '按项目']) },
      ],
      ['docPrice', '标书价格(元)', 'input-number', 'r', { format: 'money' }],
      ['changeTotal', '标书变更补遗', 'input-string', 'r'],
    ]),
    rule: {
      tenderDocChargeType: { hide: (_, options) => isFreeOfCharge(options) },
      docPrice: { hide: (model, options) => isFreeOfCharge(options) || model.tenderDocChargeType === '1' },
    },
  },
  purchaseFileProjectForm: {
    codeList: ['CG-1001'],
    description: '文件-项目信息',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string', 'r'],
      ['purchaseProjectCode', '项目编号', 'input-string', 'r'],
    ]),
  },
  purchaseFileFormPrePost: {
    codeList: ['CG-1002'],
    description: '文件-标段信息',
    preset: preset([
      ['bidSectionName', '标段/包名称', 'input-string', 'r'],
      ['bidSectionCode', '标段/包编号', 'input-string', 'r'],
      ['docGetStartTime', '发售开始时间', 'datePicker', 'r', { isFree: true }],
      ['docGetEndTime', '发售截止时间', 'datePicker', 'r', { isFree: true }],
      ['clarifyEndTime', '澄清截止时间', 'datePicker', 'r', { isFree: true }],
      ['submitEndTime', '截标/开标时间', 'datePicker', 'r', { isFree: true }],
    ]),
  },
  purchaseFileClarifyProjectForm: {
    codeList: ['CG-1101'],
    description: '文件变更-项目信息',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string', 'rd'],
      ['purchaseProjectCode', '项目编号', 'input-string', 'rd'],
      ['braidFileName', '招标文件', 'input-string', 'rd'],
      ['fileName', '招标文件', 'input-string', 'r'],
      ['title', '变更澄清标题', 'input-string', 'r'],
      ['typeSelected', '变更澄清类型', 'checkbox', 'r', { options: codes(['1', '招标/采购文件'], ['2', '补遗澄清']) }],
      ['hasChangeEvaluation', '变更评审项目', 'radio', 'rh', { options: codes([1, '是'], [0, '否']) }],
    ]),
    rule: {
      braidFileName: { hide: (_, options) => options.baseInfo?.useBraidTool === false },
      fileName: { hide: (_, options) => options.baseInfo?.useBraidTool === true },
      typeSelected: { emit: 'typeSelectedChange' },
      hasChangeEvaluation: {
        hide: (model, options) =>
          options.baseInfo?.isEvaluation !== '1' ||
          model.useBraidTool ||
          (model.typeSelected && !model.typeSelected.includes('1')),
        emit: 'hasPingshen',
      },
    },
  },
  purchaseFileClarifyFormPrePost: {
    codeList: ['CG-1102'],
    description: '文件变更-标段信息',
    preset: preset([
      ['bidSectionName', '标段名称', 'input-string', 'rd'],
      ['bidSectionCode', '标段编号', 'input-string', 'rd'],
      ['docGetStartTime', '售标开始时间', 'datePicker', 'r', { isFree: true }],
      ['docGetEndTime', '售标截止时间', 'datePicker', 'r', { isFree: true }],
      ['clarifyEndTime', '澄清截止时间', 'datePicker', 'r', { isFree: true }],
      ['submitEndTime', '截标/开标时间', 'datePicker', 'r', { isFree: true }],
    ]),
  },
  purchaseFileByInventoryClarify: {
    codeList: ['CG-1103'],
    description: '文件变更-工程量补遗澄清-项目信息',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string', 'd'],
      ['purchaseProjectCode', '项目编号', 'input-string', 'd'],
      ['title', '变更澄清名称', 'input-string', 'r'],
      ['type', '变更类型', 'checkbox', 'r', { options: codes(['1', '工程量清单'], ['2', '控制价文件']) }],
    ]),
    rule: { type: { options: from('selectTypeOptions'), emit: 'typeSelectedChange' } },
  },
}
