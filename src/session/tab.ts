import { debounce } from 'es-toolkit'
import { ask, pageAddress, storageChanged, tabStorage } from '@/kit'
import { forgetTab, session } from './keys'

/** Who works, for whom, where and as what. A new login of the same person changes none of it. */
const FACTS: Record<string, () => unknown> = {
  [session.user.key]: () => session.user.get()?.userId,
  [session.identityData.key]: () => session.identityData.get()?.accountId,
  [session.baseUrl.key]: session.baseUrl.get,
  [session.tenantId.key]: session.tenantId.get,
  [session.identity.key]: session.identity.get,
}

/** What this tab's screens were opened with. It lasts as long as they do, also through a reload. */
const OWN = 'tab-works-for'
const readOwn = () => tabStorage.get<Record<string, unknown>>(OWN)

function note(...keys: string[]): void {
  const facts = Object.fromEntries(keys.map((key) => [key, FACTS[key]!()]))
  tabStorage.set(OWN, { ...readOwn(), ...facts })
}

/** Another tab removes and sets several keys, one after the other. */
const SETTLED_MS = 300

/** All tabs share one storage. From now on this one notices when another one has changed for whom it works. */
export function watchOtherTabs(): void {
  const isReload = !!history.state?.screens.length
  if (!isReload || !readOwn()) note(...Object.keys(FACTS))
  storageChanged.add((key) => key in FACTS && note(key))
  // While somebody still chooses there, it may yet become what it was. The screens of a person who has left go at once.
  const look = () => (session.identity.get() || (personHere() && !isStillThere())) && isOvertaken()
  addEventListener('storage', debounce(look, SETTLED_MS))
  // A page that the browser had closed or put aside has heard nothing meanwhile.
  look()
  addEventListener('pageshow', ({ persisted }) => persisted && look())
}

const personHere = () => readOwn()?.[session.user.key]
const isStillThere = () => !!session.token.get() && personHere() === FACTS[session.user.key]!()

let isTold = false

/** Whether another tab has changed for whom this one works. Then it says so, starts over, and sends nothing before. */
export function isOvertaken(): boolean {
  const own = readOwn()
  if (!own || Object.entries(FACTS).every(([key, fact]) => own[key] === fact())) return false
  if (!isTold) void startAnew()
  return (isTold = true)
}

/** What the same person has typed waits until they work for that company on that platform again. */
async function startAnew(): Promise<void> {
  const hasLeft = !isStillThere()
  if (hasLeft) forgetTab()
  await ask({
    title: '提示',
    text: '您已在其他窗口登录或退出，或切换了主体、平台或身份。此窗口将重新打开。',
    confirm: '知道了',
    cancel: false,
    // Somebody else may be looking by now.
    covers: hasLeft,
  })
  const { origin, pathname } = new URL(pageAddress.read())
  pageAddress.leaveFor(origin + pathname)
}
