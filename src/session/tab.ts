import { debounce } from 'es-toolkit'
import { ask, pageAddress, storageChanged, tabStorage } from '@/kit'
import { forgetTab, session } from './keys'

/** The values that say who works in this tab: person, company, platform and identity. */
const FACTS: Record<string, () => unknown> = {
  [session.user.key]: () => session.user.get()?.userId,
  [session.identityData.key]: () => session.identityData.get()?.accountId,
  [session.isChangingSubject.key]: session.isChangingSubject.get,
  [session.baseUrl.key]: session.baseUrl.get,
  [session.tenantId.key]: session.tenantId.get,
  [session.identity.key]: session.identity.get,
}

/** The key under which the tab stores these values. They outlast a reload. */
const OWN = 'tab-works-for'
const readOwn = () => tabStorage.get<Record<string, unknown>>(OWN)

function note(...keys: string[]): void {
  const facts = Object.fromEntries(keys.map((key) => [key, FACTS[key]!()]))
  tabStorage.set(OWN, { ...readOwn(), ...facts })
}

/** How long to wait until another tab has changed all of its values. */
const SETTLED_MS = 300

/** All tabs share one storage. Notices when another tab has changed the person, company, platform or identity. */
export function watchOtherTabs(): void {
  // What the tab keeps is for one person. Somebody else may have logged in while it was away.
  if (personHere() !== FACTS[session.user.key]!()) forgetTab()
  const isReload = !!history.state?.screens.length
  if (!isReload || !readOwn()) note(...Object.keys(FACTS))
  storageChanged.add((key) => key in FACTS && note(key))
  // While the person still chooses an identity in the other tab, they may go back to the old one. After a logout, this
  // tab reacts at once.
  const look = () => (session.identity.get() || (personHere() && !isStillThere())) && isOvertaken()
  addEventListener('storage', debounce(look, SETTLED_MS))
  // A page that was closed or frozen has missed the changes.
  look()
  addEventListener('pageshow', ({ persisted }) => persisted && look())
}

const personHere = () => readOwn()?.[session.user.key]
const isStillThere = () => !!session.token.get() && personHere() === FACTS[session.user.key]!()

let isTold = false

/** Whether another tab has changed these values. Then this tab says so and starts over, and sends no more requests. */
export function isOvertaken(): boolean {
  const own = readOwn()
  if (!own || Object.entries(FACTS).every(([key, fact]) => own[key] === fact())) return false
  if (!isTold) void startAnew()
  return (isTold = true)
}

/**
 * Starts this tab anew. Drafts are kept, for when the person works for the same company again. Somebody else may be
 * looking by now, so the screen stays covered until the new page is there, however long that takes.
 */
async function startAnew(
  text = '您已在其他窗口登录或退出，或切换了主体、平台或身份。此窗口将重新打开。',
  confirm = '知道了',
): Promise<void> {
  await ask({ title: '提示', text, confirm, cancel: false, covers: true })
  const { origin, pathname } = new URL(pageAddress.read())
  pageAddress.leaveFor(origin + pathname)
  return startAnew('正在重新打开此窗口…', '重新加载')
}
