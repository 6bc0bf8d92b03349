import { pickBy } from 'es-toolkit'
import { getDefaultDealtData, type ProjectRecord } from '@/domain/stepParams'
import { openScreen, type ScreenPath } from '@/kit'

const HOST = '/packages_project/pages/staps-supplier-bid-detials/go-bid-detail'

/** Records that `go-bid-detail` shows, by the code of the card: their `busType`, and the fields that go along. */
const SHOWN: Record<string, [busType: string, ...reads: string[]]> = {
  tenderNotice: ['TenderNotice'],
  bidInviteLetter: ['BidInviteLetter'],
  fileDown: ['FileDown'],
  registrationInformation: ['RegistrationInformation', 'isNeedRegistration'],
  fileClarifyQuestionList: ['FileClarifyQuestionList', 'enquireType'],
  inventoryAndPriceControlDown: ['InventoryAndPriceControlDown', 'fileType'],
  bidBondPayment: ['BidBondPayment'],
  tenderFile: ['TenderFile'],
  candidateAnnounce: ['CandidateAnnounce'],
  winBidResultAnnounce: ['WinBidResultAnnounce'],
  winBidResultBook: ['WinBidResultBook'],
  winBidResultBookYs: ['WinBidResultBookYs'],
  BondBack: ['BondBack'],
}

const STEPS = '/packages_subtree_business/pages-steps-detail'
const PAGES = '/packages_subtree_business/pages'

/** Records that have their own screen, with the title for suppliers. */
const SCREENS: Record<string, [path: ScreenPath, detailTitle: string]> = {
  FrameworkAgreementDetail: [`${STEPS}/framework-agreement/framework-agreement-detail`, '框架协议'],
  dissentManageList: [`${PAGES}/dissent-manage/dissent-manage-list`, '异议管理'],
  supplierSolicitationResultTrail: [`${STEPS}/supplier-collect/trial-situation`, '试用情况'],
  supplierSolicitationResultAnnounce: [`${STEPS}/supplier-collect/result-notice`, '征集结果公示'],
  supplierSolicitationResultTrailResult: [`${STEPS}/supplier-collect/trial-result`, '试用结果'],
  premeetNoticeApply: [`${PAGES}/premeet-components/premeet-notice-detail`, '预备会通知'],
  premeetRecordApply: [`${PAGES}/premeet-components/premeet-record-detail`, '投标预备会记录'],
}

/** Opens the screen that belongs to a business code, with a record of a supplier's card. */
export function openSupplierDetail(base: ProjectRecord, code: string, record: any): void {
  const { id } = record
  const params = {
    ...(record.bidSectionId && { bidSectionId: record.bidSectionId }),
    ...pickBy(getDefaultDealtData(base), Boolean),
    id,
  }
  const [busType, ...reads] = SHOWN[code] ?? []
  const [path, detailTitle] = SCREENS[code] ?? []
  if (busType) openScreen(HOST, { ...params, ...Object.fromEntries(reads.map((key) => [key, record[key]])), busType })
  else if (path) openScreen(path, { ...params, businessId: id, detailTitle })
}
