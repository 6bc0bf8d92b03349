import deployment from '@deployment'
import { http, pageAddress, toast, topScreen, type HttpReply, type HttpRequest } from '@/kit'
import { endLapsedSession, session } from '@/session'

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
  /** A lapsed login leads to the login screen: always, or as suits the screen on top. Else the call just fails. */
  lapsed?: 'logout' | 'byScreen'
}

/** Sends a call. It fails with a text that can be shown; a refusal by the service is an answer like any other. */
export async function request<Answer = Reply>(
  method: HttpRequest['method'],
  path: string,
  data?: unknown,
  options: RequestOptions = {},
): Promise<Answer> {
  const token = session.token.get()
  const isOpen = options.notToken || TOKEN_FREE.includes(path)
  if (!token && !isOpen) return { success: true, data: { list: [] } } as Answer

  const logsOut = leadsToLogin(options.lapsed)
  const { status, body } = await send(method, addressOf(path, options), data, options, isOpen)

  if (status === 200) return (body?.code === 1016 ? warnOfOtherDevice(body) : (body ?? {})) as Answer
  if (status === 401 && !isOpen) {
    if (!logsOut) throw new Error('登录失效')
    // Of several calls that meet a lapsed login only the first ends it, and none ends a login that began since.
    if (session.token.get() === token) endLapsedSession({ refresh: !isOnTop(TABS) })
    return {} as Answer
  }
  const text = failureText(status, body)
  if (text) throw new Error(text)
  return {} as Answer
}

/** The token, for the deployment's own servers and the chosen platform. No other address ever gets it. */
export function authorization(address: string): Record<string, string> {
  const { requestUrl, loginServerUrl, centerServerUrl, indexReqUrl } = deployment
  const own = [requestUrl, loginServerUrl, centerServerUrl, indexReqUrl, session.baseUrl.get() || requestUrl]
  const token = session.token.get()
  return token && own.map(originOf).includes(originOf(address)) ? { Authorization: `Bearer ${token}` } : {}
}

const originOf = (address: string) => new URL(address, pageAddress.read()).origin

const TOKEN_FREE = ['/uaa/oauth/token', '/uaa/noauth/verifyCode/telephone']

/** Screens of these packages answer a lapsed login with the login screen. The tab pages are not asked to refresh. */
const ACCOUNT = /^packages_(main|info|certificate)\//
const TABS = /^packages_main\//

const isOnTop = (screens: RegExp) => screens.test(topScreen()?.route ?? '')
const leadsToLogin = (lapsed: RequestOptions['lapsed']) =>
  lapsed === 'byScreen' ? isOnTop(ACCOUNT) : lapsed === 'logout'

function addressOf(path: string, { baseUrl, secondPath, notApi }: RequestOptions): string {
  const base = (baseUrl || session.baseUrl.get() || deployment.requestUrl).replace(/\/$/, '')
  const scheme = !base || /^(\/|https?:\/)/.test(base) ? '' : '//'
  return scheme + base + (notApi ? '' : '/api') + (secondPath ? `/${secondPath}` : '') + path
}

async function send(
  method: HttpRequest['method'],
  url: string,
  data: unknown,
  { contentType, responseType }: RequestOptions,
  isOpen: boolean,
): Promise<HttpReply> {
  const type = contentType === 'formType' ? 'application/x-www-form-urlencoded' : 'application/json;charset=utf-8'
  const headers = { 'Content-Type': type, ...(isOpen ? {} : authorization(url)) }
  const reply = await http({ method, url, data, headers, reply: responseType && 'bytes' })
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
