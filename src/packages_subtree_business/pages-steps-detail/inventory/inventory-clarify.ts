import { codes } from '@/domain/codes'
import { card, files, form, formFields, recordScreen, type ProjectFacts } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface InventoryPriceControlChange {
  title?: string
  /** Codes of what changed, as a list or with commas. */
  type?: string | string[]
  inventoryFileId?: string
  controlPriceFileId?: string
  bidFloorFileId?: string
}

const selectTypeOptions = codes(['1', '工程量清单文件'], ['2', '控制价文件'], ['3', '标底文件'])

export default recordScreen({
  atOnce: 'record',
  record: ({ businessId }) =>
    accepted(purchaseExecuteApi.getInventoryControlChangeById<InventoryPriceControlChange>({ id: businessId })),
  more: {
    section: ({ bidSectionId }) =>
      accepted(purchaseExecuteApi.getBidSectionBaseInfo<ProjectFacts>({ bidSection: bidSectionId })),
    fields: formFields('CG-1103'),
  },
  view: (change, { section, fields }) => {
    const type = [change.type?.toString().split(',') ?? []].flat()
    const { purchaseProjectName, purchaseProjectCode } = section ?? {}
    return [
      form(
        '项目信息',
        fields,
        { ...change, type, purchaseProjectName, purchaseProjectCode },
        { options: { selectTypeOptions } },
      ),
      type.includes('1') && card('工程量清单', files(change.inventoryFileId)),
      type.includes('2') && card('控制价文件', files(change.controlPriceFileId)),
      type.includes('3') && card('标底文件', files(change.bidFloorFileId)),
    ]
  },
})
