import { chooseOn } from '@/account'
import { submit } from '@/components/loading/submit'
import { openScreen, relaunch, topScreen, type Address } from '@/kit'
import { stackChanged } from '@/kit/screens'
import { HOME_TAB, LOGIN_SCREEN, session } from '@/session'

/** Business is for those who have logged in and chosen as what they work. The data board logs in by itself. */
const BUSINESS = /^packages_(subtree_business|project\/pages(?!-database))/

let linked: Address | undefined
/** Who had logged in when it was opened, if anybody had. Nobody else is led there. */
let person: string | undefined
const present = () => session.loginParam.get()?.username

/** A link to a record waits until its person may work. */
export function holdLink(opened: string): void {
  if (!BUSINESS.test(opened) || session.identity.get()) return
  linked = topScreen()
  person = present()
  if (!session.token.get()) return void relaunch(LOGIN_SCREEN)
  relaunch(HOME_TAB)
  void submit(chooseOn)
}

/** The way from the login ends on the home tab. From there the link leads on. */
stackChanged.add(() => {
  if (person && person !== present()) linked = undefined
  if (!linked || !session.identity.get() || `/${topScreen()!.route}` !== HOME_TAB) return
  const { route, query } = linked
  linked = undefined
  queueMicrotask(() => openScreen(`/${route}`, query))
})
