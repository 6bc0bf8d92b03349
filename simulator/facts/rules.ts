/** What the platform lets its purchasers choose from: fields of trade, ways to organise, patterns and methods. */
export const tradeDomains = [
  { id: '11', tradeDomainName: '工程建设', remark: '房屋建筑、市政、交通等工程', status: 1 },
  { id: '12', tradeDomainName: '货物采购', remark: '设备、材料与办公用品', status: 1 },
  { id: '13', tradeDomainName: '服务采购', remark: '咨询、物业、信息化服务', status: 1 },
  { id: '14', tradeDomainName: '产权交易', remark: '', status: 0 },
]

export const organizeForms = [
  { id: '21', organizeFormName: '自行组织', templateType: 1, status: 1 },
  { id: '22', organizeFormName: '委托代理', templateType: 2, status: 1 },
]

export const purchasePatterns = [
  { id: '41', name: '集中采购', code: 1 },
  { id: '42', name: '分散采购', code: 2 },
  { id: '43', name: '框架协议采购', code: 3 },
]

/** `dictNodeCode` is the purchase mode on which the client's rules depend. */
export const purchasingMethods = [
  { id: '31', dictNodeCode: 1, purchasingMethodName: '公开招标' },
  { id: '32', dictNodeCode: 2, purchasingMethodName: '邀请招标' },
  { id: '34', dictNodeCode: 4, purchasingMethodName: '竞争性谈判' },
  { id: '35', dictNodeCode: 5, purchasingMethodName: '询比采购' },
  { id: '36', dictNodeCode: 6, purchasingMethodName: '单一来源' },
  { id: '37', dictNodeCode: 7, purchasingMethodName: '询价' },
  { id: '38', dictNodeCode: 10, purchasingMethodName: '竞价' },
  { id: '39', dictNodeCode: 21, purchasingMethodName: '直接委托' },
  { id: '40', dictNodeCode: 22, purchasingMethodName: '供应商征集' },
]
