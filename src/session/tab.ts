import { debounce, once } from 'es-toolkit'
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
export const worksFor = () => tabStorage.get<Record<string, unknown>>(OWN)

/** Phones forget what a tab stores when their browser ends, but bring back its history. So that keeps these values too. */
function note(...keys: string[]): void {
  const facts = Object.fromEntries(keys.map((key) => [key, FACTS[key]!()]))
  tabStorage.set(OWN, { ...worksFor(), ...facts })
  history.replaceState({ ...history.state, worksFor: worksFor() }, '')
}

/** Whether another tab has logged this tab's person out, or somebody else in. */
const isSomebodyElse = () => worksFor()?.[session.user.key] !== session.user.get()?.userId

/** How long to wait until another tab has changed all of its values. */
const SETTLED_MS = 300

/** All tabs share one storage. Notices when another tab has changed the person, company, platform or identity. */
export function watchOtherTabs(): void {
  const kept = history.state?.worksFor
  if (kept && !worksFor()) tabStorage.set(OWN, kept)
  // What the tab keeps is for one person.
  if (isSomebodyElse()) forgetTab()
  // A reload brings back the screens of before, and the tab still works for whom they were opened.
  const isReload = !!history.state?.screens?.length
  if (!isReload || !worksFor()) note(...Object.keys(FACTS))
  storageChanged.add((key) => key in FACTS && note(key))
  // While the same person still chooses an identity in the other tab, they may go back to the old one.
  const look = () => (session.identity.get() || isSomebodyElse()) && isOvertaken()
  addEventListener('storage', debounce(look, SETTLED_MS))
  // A page that was closed or frozen has missed the changes.
  look()
  addEventListener('pageshow', look)
}

/** Whether another tab has changed these values. Then this tab says so and starts over, and sends no more requests. */
export function isOvertaken(): boolean {
  const own = worksFor()
  const isChanged = !!own && Object.entries(FACTS).some(([key, fact]) => own[key] !== fact())
  if (isChanged) void startAnew()
  return isChanged
}

/**
 * Starts this tab anew. Drafts are kept, for when the person works for the same company again. Somebody else may be
 * looking by now, so the screen stays covered until the new page is there, however long that takes.
 */
const startAnew = once(async () => {
  const tell = (text: string, confirm: string) => ask({ title: '提示', text, confirm, cancel: false, covers: true })
  await tell('您已在其他窗口登录或退出，或切换了主体、平台或身份。此窗口将重新打开。', '知道了')
  const { origin, pathname } = new URL(pageAddress.read())
  while (true) {
    pageAddress.leaveFor(origin + pathname)
    await tell('正在重新打开此窗口…', '重新加载')
  }
})
