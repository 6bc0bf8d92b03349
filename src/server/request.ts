import { isNull, isPlainObject, omit, omitBy } from 'es-toolkit'
import deployment from '@deployment'
import {
  http,
  LoginNeeded,
  NoReply,
  pageAddress,
  Refused,
  toast,
  ToldError,
  topScreen,
  type HttpReply,
  type HttpRequest,
} from '@/kit'
import { askForLogin, endLogin, hasLapsed, isOvertaken, loginAgain, session } from '@/session'

/** What a service answers. A call that ends without a result answers an empty one. */
export interface Reply<T = unknown> {
  success?: boolean
  data?: T
  /** Why the service refused. */
  errMessage?: string
  code?: number
  msg?: string
}

export interface RequestOptions {
  /** The server that answers in place of the chosen platform. */
  baseUrl?: string
  /** Path segment of the service behind the gateway. */
  secondPath?: string
  /** Leaves out "/api". */
  notApi?: boolean
  /** The call needs no login. */
  notToken?: boolean
  /** Sends a form instead of JSON. */
  contentType?: 'formType' | 'json'
  /** Answers a file's bytes; a server that refuses answers a reply all the same. */
  responseType?: 'arraybuffer'
  /** The other server is a platform that is being chosen. */
  isPlatform?: boolean
  /** How long to wait for an answer, in milliseconds. */
  timeout?: number
  /** Cookies go along to another server too. */
  withCookies?: boolean
  /** Ends a login that only this server has, once it no longer knows it, and says so. */
  endOwnLogin?: () => never
}

/** Without a login the server is not asked, and lists read as empty. */
const notAsked = (): Reply => ({ success: true, data: { list: [] } })
/** The reply to a call that has met a lapsed login. */
const LAPSED: Reply = {}
/** The code of replies to an account that has logged in on another phone. */
const ELSEWHERE = 1016

/** Why a call brought nothing, where the person has been told already. */
export function whyNot(reply: Reply): Error | undefined {
  if (reply === LAPSED) return new LoginNeeded()
  return reply.code === ELSEWHERE ? new ToldError(reply.msg) : undefined
}

/** Sends a call. It fails with a text that can be shown; a refusal by the service is an answer like any other. */
export async function request<Answer = Reply>(
  method: HttpRequest['method'],
  path: string,
  data?: unknown,
  options: RequestOptions = {},
): Promise<Answer> {
  if (isOvertaken()) throw new ToldError('已在其他窗口切换')
  const token = session.token.get()
  const isOpen = options.notToken || TOKEN_FREE.includes(path)
  const showsLogin = ACCOUNT_SCREENS.test(topScreen()?.route ?? '')
  if (!token && !isOpen) {
    if (hasLapsed() && !showsLogin) return offerLogin()
    return notAsked() as Answer
  }
  const url = addressOf(path, options)
  const login = isOpen ? {} : authorization(url, options.isPlatform ? url : undefined)
  const { status, body } = await send(method, url, data, options, login)

  if (status === 200) return (body?.code === ELSEWHERE ? warnOfOtherDevice(body) : withoutNull(body)) as Answer
  // A server that was not shown the login can't know whether it has lapsed.
  if (status === 401 && login.Authorization) {
    // Of several calls that meet a lapsed login only the first ends it, and none ends a login that began since.
    const isSameLogin = session.token.get() === token
    if (isSameLogin) endLogin()
    if (!showsLogin) return offerLogin()
    if (isSameLogin) askForLogin()
    return LAPSED as Answer
  }
  if (status === 401) options.endOwnLogin?.()
  const text = failureText(status, body)
  if (text) throw status < 500 ? new Refused(text) : new NoReply(text)
  return {} as Answer
}

/**
 * Services write null where a reply brings nothing: no data, no list, no reason. Records keep theirs, as some rules tell
 * null from absent.
 */
function withoutNull(body: unknown): unknown {
  if (!isPlainObject(body)) return body ?? {}
  const reply: Record<string, unknown> = omitBy(body, isNull)
  const { data } = reply
  return isPlainObject(data) && data.list === null ? { ...reply, data: omit(data, ['list']) } : reply
}

function offerLogin(): never {
  if (hasLapsed()) void loginAgain()
  throw new LoginNeeded('登录失效')
}

/**
 * The token, for the deployment's own servers and the chosen platform. No other address ever gets it, and a tab does not
 * take that of another one's person.
 */
export function authorization(address: string, platform?: string): Record<string, string> {
  const token = !isOvertaken() && session.token.get()
  return token && isOwnServer(address, platform) ? { Authorization: `Bearer ${token}` } : {}
}

/** Whether an address lies on the deployment's own servers or the chosen platform. */
export function isOwnServer(address: string, platform = session.baseUrl.get()): boolean {
  const { requestUrl, loginServerUrl, centerServerUrl, indexReqUrl } = deployment
  const own = [requestUrl, loginServerUrl, centerServerUrl, indexReqUrl, platform || requestUrl]
  return own.map(originOf).includes(originOf(address))
}

const originOf = (address: string) => new URL(address, pageAddress.read()).origin

const TOKEN_FREE = ['/uaa/oauth/token', '/uaa/noauth/verifyCode/telephone']

/** Screens of these packages answer a lapsed login with the login screen. On a record the call fails, and a new login is offered. */
const ACCOUNT_SCREENS = /^packages_(main|info|certificate)\//

function addressOf(path: string, { baseUrl, secondPath, notApi }: RequestOptions): string {
  const base = (baseUrl || session.baseUrl.get() || deployment.requestUrl).replace(/\/$/, '')
  const scheme = !base || /^(\/|https?:\/)/.test(base) ? '' : '//'
  return scheme + base + (notApi ? '' : '/api') + (secondPath ? `/${secondPath}` : '') + path
}

async function send(
  method: HttpRequest['method'],
  url: string,
  data: unknown,
  { contentType, responseType, timeout, withCookies }: RequestOptions,
  login: Record<string, string>,
): Promise<HttpReply> {
  const type = contentType === 'formType' ? 'application/x-www-form-urlencoded' : 'application/json;charset=utf-8'
  const headers = { 'Content-Type': type, ...login }
  const reply = await http({ method, url, data, headers, timeout, withCookies, reply: responseType && 'bytes' })
  const isText = responseType && reply.headers.get('Content-Type')?.includes('json')
  return isText ? { ...reply, body: JSON.parse(new TextDecoder().decode(reply.body)) } : reply
}

function warnOfOtherDevice(body: Reply): Reply {
  const msg = '您的账号已在其他设备登录，请检查'
  toast(msg)
  return { ...body, msg }
}

/** Servers describe their errors in two fields; a description alone counts only where the status says little. */
function failureText(status: number, body: any): string | undefined {
  if (status === 400 && body?.error && body.error_description) return body.error_description
  if (status === 403) return '请求接口无权限'
  if (status !== 401 && status >= 400 && status < 600) return `服务器异常，error code:${status}`
  return body?.error_description
}
