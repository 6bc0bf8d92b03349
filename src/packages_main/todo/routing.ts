import { chooseOn } from '@/account'
import { submit } from '@/components/loading/submit'
import { routeKey, todoAddress } from '@/domain/businessRoutes'
import { WAITS } from '@/domain/services/todos'
import { NEEDS_PC } from '@/domain/words'
import { ask, fetchBehindMask, openScreen, replaceScreen, toast, type Query } from '@/kit'
import { accepted } from '@/server/accepted'
import { purchaseFlowSupportApi } from '@/server/api/purchaseFlowSupportApi'
import { session } from '@/session'
import { lookUp } from '@/values'
import { handleShouLi, reviewAddress } from './acceptance'
import type { TodoMessage } from './message'

export const AWAITS_ACCEPTANCE = 5
const ACCEPTED = 6

/** Opens an item: its record, its acceptance, or a note that it needs a PC. True if its record is open. */
export async function handleDaiban(item: TodoMessage): Promise<boolean> {
  const opensAlways = item.extendInfo?.isApproveReceive
  if (!opensAlways && item.messageStatus === AWAITS_ACCEPTANCE) {
    if (!(await handleShouLi(item))) return false
    item.messageStatus = ACCEPTED
    return handleDaiban(item)
  }
  const route = opensAlways || item.workFlowMessage !== 0 ? await newDaiBan(item) : undefined
  if (!route) {
    toast(NEEDS_PC)
    return false
  }
  // Only contracts have an identity of their own.
  if (!session.identity.get() && !('prefix' in route.params)) {
    const isWanted = await ask({ title: '提示', text: '请先选择平台~', confirm: '选择平台' })
    if (isWanted) await submit(chooseOn)
    return false
  }
  const waited = item.messageStatus === WAITS || undefined
  return openScreen(route.path, { ...route.params, messageTitle: item.messageTitle, waited })
}

/**
 * Opens the record of a todo that a link or a notification names. `show`: in place of the present screen, or on top of
 * it. False if there is no screen for it.
 */
export async function autoIntoPage(
  { id = '', taskId, busType = '' }: Query,
  show: typeof openScreen = replaceScreen,
): Promise<boolean> {
  const route = await newDaiBan({ businessId: id, taskId, busType })
  return !!route && show(route.path, { ...route.params, fromLink: true })
}

/** The screen and parameters of an item's record. */
async function newDaiBan(item: Pick<TodoMessage, 'businessId' | 'taskId' | 'busType'>) {
  const application = reviewAddress(item)
  if (application) return application
  const key = routeKey(item.busType)
  return todoAddress(item, key === 'ensureWorkOrder' ? await keyOfWorkOrder(item.businessId) : key)
}

/** The kind of record behind a work order, which only the server knows. */
async function keyOfWorkOrder(id: string): Promise<string> {
  const order = await fetchBehindMask(() =>
    accepted(purchaseFlowSupportApi.getEnusreBusinessType<{ ensureBusinessType: number } | null>({ id })),
  )
  return lookUp(businessTypeConfig, order?.ensureBusinessType) ?? ''
}

const businessTypeConfig: Record<number, string> = {
  2: 'tenderNotice',
  3: 'tenderDoc',
  4: 'winBidCandidate',
  5: 'winBidResultAnnounce',
  6: 'bidReturnRequirement',
}
