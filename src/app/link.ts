import { omit } from 'es-toolkit'
import { chooseOn } from '@/account'
import { submit } from '@/components/loading/submit'
import { todoAddress } from '@/domain/businessRoutes'
import {
  openScreen,
  openScreens,
  readAddress,
  relaunch,
  replaceScreen,
  toQuery,
  topScreen,
  type Address,
  type Todo,
} from '@/kit'
import { isCovered } from '@/kit/covers'
import { stackChanged } from '@/kit/screens'
import { HOME_TAB, LOGIN_SCREEN, session } from '@/session'
import { OPEN_TO_LINKS } from './names'

/** These screens need a login and a chosen identity. The data board is no part of them: it logs in by itself. */
const BUSINESS = /^packages_(subtree_business|project\/pages(?!-database))/

/** On these screens `taskId` names a task to decide on. */
const RECORD = /^packages_(subtree_business|project\/pages)\//

/**
 * Which screen a link opens, with which parameters; nothing for a screen that links may not open. A link can't choose
 * the identity to act for, nor make a project. If it names a task, it opens that task's own record, and the person can
 * decide only if the task is theirs.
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
/** Who was logged in when the link was opened. It leads on only for that person. */
let person: string | undefined
const present = () => session.loginParam.get()?.username

/** Keeps a link to a record until the person has logged in and chosen an identity. */
export function holdLink(opened: string): void {
  if (!BUSINESS.test(opened) || session.identity.get()) return
  linked = topScreen()
  person = present()
  if (!session.token.get()) return void relaunch(LOGIN_SCREEN)
  relaunch(HOME_TAB)
  void submit(chooseOn)
}

/** After that they reach the home tab, and the link opens from there. */
stackChanged.add(() => {
  if (person && person !== present()) linked = undefined
  if (!linked || !session.identity.get() || `/${topScreen()!.route}` !== HOME_TAB) return
  const link = linked
  linked = undefined
  queueMicrotask(() => follow(link))
})

/** A todo without a screen of its own is found in their list. */
function follow({ route, query }: Address): void {
  // Whoever has to log in again is asked to by the record, and comes back to it.
  const show = `/${topScreen()!.route}` === LOGIN_SCREEN ? replaceScreen : openScreen
  if (!show(`/${route}`, query)) openScreen('/packages_main/pages/tabbar/dealt')
}

const LOOK_AGAIN_MS = 300

/**
 * Opens the todo of a tapped notification over what is there, or after the login. Whatever is being asked or sent ends
 * before: it may close the screen on top.
 */
export function openTodo(todo: Todo): void {
  if (isCovered.value) return void setTimeout(openTodo, LOOK_AGAIN_MS, todo)
  const link = admit({ route: 'packages_subtree_business/todo', query: { ...todo } })!
  if (session.identity.get() && openScreens()[0]!.entry.tab) return follow(link)
  linked = link
  person = present()
}
