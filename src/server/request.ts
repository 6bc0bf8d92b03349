import { isNull, isPlainObject, omit, omitBy } from 'es-toolkit'
import deployment from '@deployment'
import {
  http,
  LoginNeeded,
  NoReply,
  pageAddress,
  parseJson,
  Refused,
  toast,
  ToldError,
  topScreen,
  type HttpReply,
  type HttpRequest,
} from '@/kit'
import { askForLogin, endLogin, hasLapsed, isOvertaken, loginAgain, session } from '@/session'

/** A reply of the platform. It is empty if a call ends without a result. */
export interface ResponseEnvelope<T = any> {
  success?: boolean
  data?: T
  /** Why the service refused. */
  errMessage?: string
  code?: number
  msg?: string
}

export interface RequestOptions {
  /** The server, if it is not that of the chosen platform. */
  baseUrl?: string
  /** Path segment of the service behind the gateway. */
  secondPath?: string
  /** Leaves out "/api". */
  notApi?: boolean
  /** The call needs no login. */
  notToken?: boolean
  /** A login that has not begun yet, in place of the present one. */
  token?: string
  /** Sends a form instead of JSON. */
  contentType?: 'formType' | 'json'
  /** Answers a file's bytes; a server that refuses answers a reply all the same. */
  responseType?: 'arraybuffer'
  /** The server is a platform that the person is about to choose. It gets the login already. */
  isPlatform?: boolean
  /** Low for what a record asks for by the hundred, which would keep the next tap waiting. */
  priority?: RequestPriority
  /** Cookies go along to another server too. */
  withCookies?: boolean
  /** For a server with its own login: ends that login when the server no longer accepts it, and throws the reason. */
  endOwnLogin?: () => never
}

/** Without a login the server is not asked, and lists read as empty. */
const notAsked = (): ResponseEnvelope => ({ success: true, data: { list: [] } })
/** The code of a reply if the account has logged in on another phone. */
const ELSEWHERE = 1016
const LAPSED = '登录失效'

/** Sends a call. It fails with a text that can be shown; a refusal by the service is an answer like any other. */
export async function request<Answer = ResponseEnvelope>(
  method: HttpRequest['method'],
  path: string,
  data?: unknown,
  options: RequestOptions = {},
): Promise<Answer> {
  if (isOvertaken()) throw new ToldError('已在其他窗口切换')
  const token = options.token ?? session.token.get()
  if (!token && !options.notToken) {
    if (!hasLapsed() || isAccountScreen()) return notAsked() as Answer
    void loginAgain()
    throw new LoginNeeded(LAPSED)
  }
  const url = addressOf(path, options)
  const login = options.notToken ? {} : authorization(url, options.isPlatform ? url : undefined, token)
  const { status, body } = await send(method, url, data, options, login)
  // A gateway or the network of a train may answer with a page of its own, or with nothing at all.
  if (status === 200 && typeof body === 'string') throw new NoReply()

  const elsewhere = status === 200 && body?.code === ELSEWHERE ? '您的账号已在其他设备登录，请检查' : undefined
  if (elsewhere) toast(elsewhere)
  const isRefused = status === 401 || (elsewhere && !body.success && !body.data)
  // Only if the login was sent can the server know that it has lapsed.
  if (isRefused && login.Authorization) {
    // One that has not begun yet has nothing to end. The server's reason can quote its token.
    if (options.token) return {} as Answer
    endRefused(token, elsewhere)
  }
  if (status === 200) return withoutNull(elsewhere ? { ...body, msg: elsewhere } : body) as Answer
  if (status === 401) options.endOwnLogin?.()
  const text = failureText(status, body)
  if (text) throw status < 500 ? new Refused(text) : new NoReply(text)
  return {} as Answer
}

/** Ends a login that the server no longer accepts, and offers a new one. */
function endRefused(token?: string, reason?: string): never {
  // Several calls can find this out. Only the first one ends the login, and none ends a newer one.
  if (session.token.get() === token) {
    if (isAccountScreen()) askForLogin(reason)
    else void loginAgain(reason)
    // Comes last: the open screens refresh, and without a login their calls ask for one too, but know no reason.
    endLogin()
  }
  throw new LoginNeeded(reason ?? LAPSED)
}

/** Some services refuse with the whole trace of their fault. It would cover the screen for minutes. */
export const inShort = (reason: string): string => (reason.length > 200 ? `${reason.slice(0, 200)}…` : reason)

/**
 * Removes null from a reply, which services send for missing data, lists and reasons. Inside a record null stays,
 * because some rules need to know it from a missing field.
 */
function withoutNull(body: unknown): unknown {
  if (!isPlainObject(body)) return body ?? {}
  const reply: Record<string, unknown> = omitBy(body, isNull)
  const { data } = reply
  for (const key of ['errMessage', 'msg']) {
    if (typeof reply[key] === 'string') reply[key] = inShort(reply[key])
  }
  return isPlainObject(data) && data.list === null ? { ...reply, data: omit(data, ['list']) } : reply
}

/**
 * The header with the login. Only the deployment's own servers and the chosen platform get it. If another tab has
 * logged in somebody else, there is none.
 */
export function authorization(address: string, platform?: string, token = session.token.get()): Record<string, string> {
  return token && !isOvertaken() && isOwnServer(address, platform) ? { Authorization: `Bearer ${token}` } : {}
}

/** Whether an address lies on the deployment's own servers or the chosen platform. */
function isOwnServer(address: string, platform = session.baseUrl.get()): boolean {
  const { requestUrl, loginServerUrl, centerServerUrl, indexReqUrl } = deployment
  const own = [requestUrl, loginServerUrl, centerServerUrl, indexReqUrl, platform || requestUrl]
  return own.map(originOf).includes(originOf(address))
}

const originOf = (address: string) => new URL(address, pageAddress.read()).origin

/** On these screens a lapsed login opens the login screen at once. On all others the person is asked first. */
const isAccountScreen = () => /^packages_(main|info|certificate)\//.test(topScreen()?.route ?? '')

function addressOf(path: string, { baseUrl, secondPath, notApi }: RequestOptions): string {
  const base = (baseUrl || session.baseUrl.get() || deployment.requestUrl).replace(/\/$/, '')
  const scheme = !base || /^(\/|https?:\/)/.test(base) ? '' : '//'
  return scheme + base + (notApi ? '' : '/api') + (secondPath ? `/${secondPath}` : '') + path
}

async function send(
  method: HttpRequest['method'],
  url: string,
  data: unknown,
  { contentType, responseType, priority, withCookies }: RequestOptions,
  login: Record<string, string>,
): Promise<HttpReply> {
  const type = contentType === 'formType' ? 'application/x-www-form-urlencoded' : 'application/json;charset=utf-8'
  const headers = { 'Content-Type': type, ...login }
  const reply = await http({
    method,
    url,
    data,
    headers,
    priority,
    withCookies,
    reply: responseType && 'bytes',
  })
  const isText = responseType && reply.headers.get('Content-Type')?.includes('json')
  return isText ? { ...reply, body: parseJson(new TextDecoder().decode(reply.body)) } : reply
}

/** The error text of a reply, by its status; undefined if there is no error. */
function failureText(status: number, body: any): string | undefined {
  if (status === 400 && body?.error && body.error_description) return body.error_description
  if (status === 403) return '请求接口无权限'
  if (status !== 401 && status >= 400 && status < 600) return `服务器异常，error code:${status}`
  return body?.error_description
}
