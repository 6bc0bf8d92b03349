import { expect, it, vi } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import supplierApply from '../pages/supplier-apply/supplier-apply'

it.each([
  [{ msg: 'success', data: [{ value: 7, label: '机电安装' }] }, '机电安装'],
  [{ msg: 'success', data: null }, '--'],
  [{ success: false, data: null }, '加载失败 重新加载'],
])('an application whose categories answer %j reads %s', async (reply, category) => {
  const { shown } = await openRecord(
    supplierApply,
    { supplierFormId: '3' },
    {
      getPlatformCorpDetailBySupplierFormId: { subjectName: '晨曦照明', supplierCategory: '7' },
      catagorystore_tree: Response.json(reply),
      circleFindAllDistrictByType: [],
      findAllTransMenus: [],
    },
  )
  expect(shown()).toMatchObject({ 供应商品类: category })
})

it.each([{ success: true, data: { subjectName: '晨曦照明' } }, { success: false }])(
  'an application tells its host once that it has loaded, also where it has failed: %j',
  async (reply) => {
    const answers = { getPlatformCorpDetailBySupplierFormId: Response.json(reply) }
    const { page } = await openRecord(supplierApply, { supplierFormId: '3' }, answers)
    await vi.waitFor(() => expect(page.findComponent(supplierApply).emitted('update:loading')).toEqual([[false]]))
  },
)
