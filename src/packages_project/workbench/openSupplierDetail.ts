import { pickBy } from 'es-toolkit'
import { businessRoute } from '@/domain/businessRoutes'
import { getDefaultDealtData, type ProjectRecord } from '@/domain/stepParams'
import { openScreen } from '@/kit'
import { lookUp } from '@/values'

const HOST = '/packages_project/pages/staps-supplier-bid-detials/go-bid-detail'

/**
 * Records that `go-bid-detail` shows, by the code of the card: their `busType`, and the fields that go along. All others
 * have the screen that purchasers see.
 */
const SHOWN = {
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
} satisfies Record<string, [busType: string, ...reads: string[]]>
export type SupplierKey = keyof typeof SHOWN

/** Opens the screen that belongs to a business code, with a record of a supplier's card. */
export function openSupplierDetail(base: ProjectRecord, code: string, record: any): void {
  const { id } = record
  const params = {
    ...(record.bidSectionId && { bidSectionId: record.bidSectionId }),
    ...pickBy(getDefaultDealtData(base), Boolean),
    id,
  }
  const [busType, ...reads] = lookUp<string[]>(SHOWN, code) ?? []
  if (busType) {
    openScreen(HOST, { ...params, ...Object.fromEntries(reads.map((key) => [key, record[key]])), busType })
    return
  }
  const { path, title: detailTitle } = businessRoute(code)!
  openScreen(path!, { ...params, businessId: id, detailTitle })
}
