import { omit, pick } from 'es-toolkit'
import { chooseOn } from '@/account'
import { submit } from '@/components/loading/submit'
import { routeKey, todoAddress } from '@/domain/businessRoutes'
import {
  fetchCode,
  isCovered,
  openScreen,
  openScreens,
  readAddress,
  relaunch,
  showTab,
  tabStorage,
  toast,
  toastError,
  topScreen,
  toQuery,
  type Address,
  type Todo,
} from '@/kit'
import { stackChanged } from '@/kit/screens'
import { HOME_TAB, LOGIN_SCREEN, session, stored } from '@/session'
import { isSameId } from '@/values/texts'
import { OPEN_TO_LINKS } from './names'

/** These screens need a login and a chosen identity. The data board is no part of them: it logs in by itself. */
const BUSINESS = /^packages_(subtree_business|project\/pages(?!-database))/

/** These screens show a record. */
const RECORD = /^packages_subtree_business\//

/** Only an address leads to these records. They are only read, and no todo has them. */
const ONLY_BY_ADDRESS = /\/(direct-entrust-bid-detail|file-sale-detail-bid|bond-back)$/

/** What a link can't do: choose the identity to act for, and write a screen's title. */
const NOT_FOR_LINKS = ['prefix', 'identity', 'detailTitle'] as const

/** These are always read as a supervisor, and need no more than the id of a section or of a warning. */
const SUPERVISED = /^packages_project\/pages-supervise\/.*-detail$/

/**
 * Which screen a link opens, with which parameters; nothing for a screen that links may not open. A record opens as its
 * todo does, by its own id alone: with ids of others, one section's winner could stand under the name of another one. The
 * person can decide only if the task is theirs.
 */
export function admit({ route, query }: Address): Address | undefined {
  if (OPEN_TO_LINKS.test(route)) {
    if (SUPERVISED.test(route))
      return { route, query: { ...pick(query, ['id', 'bidSectionId', 'projectStage']), prefix: 'superviseSystem' } }
    if (!RECORD.test(route) || ONLY_BY_ADDRESS.test(route)) return { route, query: omit(query, NOT_FOR_LINKS) }
    const { busType = '' } = query
    const todo = todoAddress(query, routeKey(busType) || busType)
    if (todo) return { ...readAddress(todo.path), query: toQuery({ ...todo.params, fromLink: true }) }
  }
  // Somebody has copied the address for a colleague, who would look for it at home.
  if (BUSINESS.test(route)) toast('此内容不能通过链接打开，请在应用内查看')
  return undefined
}

/**
 * What opens once its person can work. Without a person it is for whoever logs in. It outlasts a reload, because they
 * may have to read a code for that in another app.
 */
const waiting = stored<{ link?: Address; todo?: Todo; person?: string }>('waiting', tabStorage)

/** Keeps a link to a record until the person has logged in and chosen an identity. */
export function holdLink(opened: string): void {
  if (!BUSINESS.test(opened) || session.identity.get()) return
  const { route, query } = topScreen()!
  waiting.set({ link: { route, query }, person: session.user.get()?.userId })
  if (!session.token.get()) return void relaunch(LOGIN_SCREEN)
  relaunch(HOME_TAB)
  void submit(chooseOn)
}

/** The app's first screen and the login lead on by themselves, and close what lies over them. */
const START = /^(pages\/index|packages_info\/pages\/user-login\/login)$/
const isStarting = () => openScreens().some(({ route }) => START.test(route))

/** On these screens people choose for whom they work. Each closes itself in its turn. */
const CHOICE = /^packages_info\/pages\/(subject|platform|identity)-manage\//
const isChoosing = () => CHOICE.test(topScreen()!.route)

stackChanged.add(() => {
  if (waiting.get() && !isChoosing()) queueMicrotask(openWaiting)
})

/** Opens what waits, on top of the open screens. False if the person has to log in or choose an identity first. */
function openWaiting(): boolean {
  if (isStarting() || !session.token.get() || !session.identity.get()) return false
  const { link, todo, person } = waiting.get() ?? {}
  waiting.remove()
  if (person && person !== session.user.get()?.userId) return true
  if (link) openScreen(`/${link.route}`, link.query)
  if (todo) showTodo(todo).catch(toastError)
  return true
}

const LOOK_AGAIN_MS = 300

/**
 * Opens the todo of a tapped notification over what is there, or after the login. Whatever is being asked or sent ends
 * before: it may close the screen on top.
 */
export function openTodo(todo: Todo): void {
  if (isCovered.value) return void setTimeout(openTodo, LOOK_AGAIN_MS, todo)
  waiting.set({ todo, person: session.lastUser.get() })
  if (!openWaiting() && !isStarting() && !isChoosing()) void submit(chooseOn)
}

async function showTodo({ businessId: id, busType: kind, taskId }: Todo): Promise<void> {
  // Its person is on it already.
  if (isSameId(taskId, topScreen()?.query.taskId)) return
  const busType = String(kind)
  const routing = await fetchCode(() => import('@/packages_main/todo/routing'))
  // The person decides as themselves, whoever the screens below act for, such as a supervisor.
  const prefix = session.identity.get()
  const open: typeof openScreen = (path, params) => openScreen(path, { prefix, ...params })
  // What has to be accepted first has a number as its kind. Like all without a screen, it is found in the list of todos.
  const isShown = !!routeKey(busType) && (await routing.autoIntoPage({ id, busType, taskId }, open))
  if (!isShown) showTab('/packages_main/pages/tabbar/dealt')
}
