import { omit } from 'es-toolkit'
import { chooseOn } from '@/account'
import { submit } from '@/components/loading/submit'
import { todoAddress } from '@/domain/businessRoutes'
import { openScreen, readAddress, relaunch, toQuery, topScreen, type Address } from '@/kit'
import { stackChanged } from '@/kit/screens'
import { HOME_TAB, LOGIN_SCREEN, session } from '@/session'
import { OPEN_TO_LINKS } from './names'

/** Business is for those who have logged in and chosen as what they work. The data board logs in by itself. */
const BUSINESS = /^packages_(subtree_business|project\/pages(?!-database))/

/** Here `taskId` is what a person may decide on. */
const RECORD = /^packages_(subtree_business|project\/pages)\//

/**
 * What a link opens, and with what. Whose right is used is never its choice, nor that a project is made instead of shown.
 * Where it names a task it leads as that todo does, with nothing else of its own; whether its person holds the todo is
 * asked before they may decide.
 */
export function admit({ route, query }: Address): Address | undefined {
  if (!OPEN_TO_LINKS.test(route)) return undefined
  const own = omit(query, ['prefix', 'identity', 'projectMethodType'])
  if (!query.taskId || !RECORD.test(route)) return { route, query: own }
  const todo = todoAddress(query)
  if (!todo) return { route, query: omit(own, ['taskId']) }
  return { ...readAddress(todo.path), query: toQuery({ ...todo.params, fromLink: true }) }
}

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
