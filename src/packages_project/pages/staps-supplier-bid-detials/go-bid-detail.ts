import { h, type Component } from 'vue'
import { useQuery } from '@/kit'
import { nothing, recordScreen } from '@/records'
import agreement from '../../supplier/agreement'
import bidFile from '../../supplier/bidFile'
import bond from '../../supplier/bond'
import candidates from '../../supplier/candidates'
import documents from '../../supplier/documents'
import inventory from '../../supplier/inventory'
import letter from '../../supplier/letter'
import notice from '../../supplier/notice'
import QuestionList from '../../supplier/QuestionList.vue'
import registration from '../../supplier/registration'
import result from '../../supplier/result'
import { qualificationNotice, resultNotice } from '../../supplier/resultNotices'

const empty = (title: string) => recordScreen({ title, approval: 'none', view: () => nothing() })

/** The records of a supplier, by the `busType` with which this screen is opened. */
const RECORDS = new Map<string | undefined, Component>([
  ['TenderNotice', notice],
  ['BidInviteLetter', letter],
  ['FileDown', documents],
  ['RegistrationInformation', registration],
  ['FileClarifyQuestionList', QuestionList],
  ['InventoryAndPriceControlDown', inventory],
  ['BidBondPayment', bond],
  ['TenderFile', bidFile],
  ['CandidateAnnounce', candidates],
  ['WinBidResultAnnounce', result],
  ['WinBidResultBook', resultNotice],
  ['WinBidResultBookYs', qualificationNotice],
  ['FrameworkAgreementDetail', agreement],
  ['BondBack', empty('保证金退还')],
])
const unknown = empty('标段详情')

export default () => h(RECORDS.get(useQuery().busType) ?? unknown)
