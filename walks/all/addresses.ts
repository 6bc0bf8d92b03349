import { pick } from 'es-toolkit'
import { SCREENS } from '../../src/app/names'
import { routeKey, todoRoute } from '../../src/domain/businessRoutes'
import { createWorld } from '../../simulator/world'

export interface Target {
  route: string
  /** The route with parameters to which the simulated platform has an answer. */
  address: string
}

/** One address shows a supplier any of these. */
const OF_SUPPLIER = '/packages_project/pages/staps-supplier-bid-detials/go-bid-detail'
const SHOWN = [
  ...['TenderNotice', 'BidInviteLetter', 'FileDown', 'RegistrationInformation', 'FileClarifyQuestionList'],
  ...['InventoryAndPriceControlDown', 'BidBondPayment', 'TenderFile', 'CandidateAnnounce', 'WinBidResultAnnounce'],
  ...['WinBidResultBook', 'WinBidResultBookYs', 'FrameworkAgreementDetail', 'BondBack'],
]

const DEALT = 'packages_project/pages-dealt'

/** Every address of the app: as its todo opens it, else as a workbench does. */
export function allScreens(): Target[] {
  const world = createWorld(Date.now)
  const asTodo = new Map<string, Record<string, string>>()
  // What is done with a todo is opened by the record of one.
  const todo = world.workflow.tasks[0]!
  const ofTodo = { ...pick(todo, ['taskId', 'busType', 'businessId']), busTypeOld: routeKey(todo.busType) }
  for (const { taskId, busType, businessId } of world.workflow.tasks) {
    const { path, title = '' } = todoRoute(routeKey(busType)) ?? {}
    if (path && !asTodo.has(path)) asTodo.set(path, { businessId, taskId, busType, detailTitle: title })
  }
  const section = world.sections[0]!
  const id = `${section.bidSectionId}10`
  const fromWorkbench = {
    id,
    businessId: id,
    noticeId: id,
    tenderDocId: id,
    bidSectionId: section.bidSectionId,
    purchaseProjectId: section.purchaseProjectId,
    tradeDomainId: section.tradeModeId,
    organizeFormId: section.tenderOrganizeFormId,
    purchaseMethodId: section.purchaseModeId,
    purchaseMode: section.purchaseMode,
    purchaseType: section.purchaseType,
    qualificationExaminationType: section.qualificationExaminationType,
    projectStage: section.projectStage,
    stage: section.projectStage,
    tenantId: section.platformId,
    // The first kind of help.
    code: 0,
  }
  return Object.entries(SCREENS).flatMap(([folder, names]) =>
    Object.keys(names).flatMap((name) => {
      const path = `/${folder}/${name}`
      const params = asTodo.get(path) ?? (folder.startsWith(DEALT) ? ofTodo : fromWorkbench)
      const query = new URLSearchParams(Object.entries(params).map(([key, value]) => [key, String(value)]))
      const target = { route: path.slice(1), address: `${path}?${query}` }
      if (path !== OF_SUPPLIER) return target
      return SHOWN.map((busType) => ({
        route: `${target.route} ${busType}`,
        address: `${target.address}&busType=${busType}&fileType=inventory&enquireType=1`,
      }))
    }),
  )
}
