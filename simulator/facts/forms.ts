/** What the platform's administrators have changed about single business forms, by form code and way of purchase. */
interface ArrangedForm {
  /** The fields in a new order, some with another label. Those that are free don't show. */
  list?: { key: string; config?: object; isFree?: boolean }[]
  /** Fields that the forms of other platforms don't have. */
  custom?: { key: string; name: string; detailType: string; [setting: string]: unknown }[]
}

export const arrangedForms: Record<string, ArrangedForm> = {
  'CG-1001': {
    list: [{ key: 'purchaseProjectCode' }, { key: 'purchaseProjectName', config: { label: '采购项目名称' } }],
    custom: [{ key: 'responsibleDepartment', name: '归口管理部门', detailType: 'input-string' }],
  },
  /** In an enquiry everybody names a price once, until the deadline. */
  'CG-0075 37': {
    list: [
      { key: 'bidEndTime', config: { label: '报价截止时间' } },
      ...['Form', 'Mode', 'Type', 'Duration', 'Interval', 'RoundList'].map((of) => ({
        key: `compete${of}`,
        isFree: true,
      })),
      { key: 'roundNumber', isFree: true },
      { key: 'biddingScope', config: { label: '采购范围' } },
    ],
  },
  '302': {
    custom: [
      { key: 'radio2', name: '自定义单选按钮', detailType: 'radio', options: [{ code: 'a', name: '选项A' }] },
      { key: 'separator', name: '这是分割线', detailType: 'separator' },
    ],
  },
}
