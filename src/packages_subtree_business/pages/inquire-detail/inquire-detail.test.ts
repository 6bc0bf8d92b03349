import { expect, it, vi } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import inquiry from './inquire-edit-detail'

const project = {
  purchaseType: '2',
  bidSectionFormalId: '61',
  materialList: [{ materialName: '发电机组' }],
  unitList: [{ enterpriseName: '远岫机电', supplierCategory: '3,1' }],
}
const categories = [{ value: 1, label: '机电', children: [{ value: 3, label: '电源' }] }]

it.each([
  ['a purchaser', undefined, 'success', '--', '机电,电源'],
  ['a supervisor, with its quotes,', 'superviseSystem', 'busy', '123.45', '…'],
])('shows %s an enquiry by invitation', async (_, prefix, msg, lowest, category) => {
  const { shown } = await openRecord(
    inquiry,
    { projectId: '9', prefix },
    {
      getInquiryProjectById: project,
      getQuotePriceStatistics: [{ materialName: '发电机组', minQuotePrice: 12345 }],
      catagorystore_tree: Response.json({ msg, data: categories }),
    },
  )
  expect(shown()).toMatchObject({
    '含税最低单价（元）': lowest,
    供应商名称: '远岫机电',
    '品类名称（平台）': category,
  })
})

it.each([
  ['who may not see its quotes', { success: false, errMessage: '报价未截止' }],
  ['before anybody has quoted', []],
])('leaves the decision on an enquiry without a section to a supervisor, %s', async (_, getQuotePriceStatistics) => {
  const todo = {
    businessId: '7',
    taskId: '6',
    busType: 'purchaseProjectInquiryPrice-approve',
    prefix: 'superviseSystem',
  }
  const { page, sent } = await openRecord(inquiry, todo, {
    qryTaskForCurrentPerson: { status: 1, operable: true },
    qryTaskSetting: {},
    getProjectInfo: { purchaseProjectId: '9', purchaseMode: 7, bidSectionIds: null },
    getInquiryProjectById: project,
    getQuotePriceStatistics,
  })
  expect(sent.find(({ path }) => path.endsWith('getInquiryProjectById'))!.data).toEqual({ id: '9' })
  await vi.waitFor(() => expect(page.text()).toContain('通过'))
  expect(page.text()).toContain('发电机组')
})
