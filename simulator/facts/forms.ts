/** What the platform's administrators have changed about single business forms, by form code. */
interface ArrangedForm {
  /** The fields in a new order, some with another label. */
  list?: { key: string; config?: object }[]
  /** Fields that the forms of other platforms don't have. */
  custom?: { key: string; name: string; detailType: string; [setting: string]: unknown }[]
}

export const arrangedForms: Record<string, ArrangedForm> = {
  'CG-1001': {
    list: [{ key: 'purchaseProjectCode' }, { key: 'purchaseProjectName', config: { label: '采购项目名称' } }],
    custom: [{ key: 'responsibleDepartment', name: '归口管理部门', detailType: 'input-string' }],
  },
  '302': {
    custom: [
      { key: 'radio2', name: '自定义单选按钮', detailType: 'radio', options: [{ code: 'a', name: '选项A' }] },
      { key: 'separator', name: '这是分割线', detailType: 'separator' },
    ],
  },
}
