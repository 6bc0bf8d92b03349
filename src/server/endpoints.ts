import deployment from '@deployment'
import type { HttpRequest } from '@/kit'
import { fetchApiPre, getAggregateUrl, prefix } from '@/session'
import { request, type ResponseEnvelope, type RequestOptions } from './request'
import { servicePathTable, type ServiceKey } from './services'

/**
 * Returns the verbs with which a module lists its calls: the path, then the usual service or further rules. In a path,
 * `{as}` is the prefix of the identity, `{apiPre}` the prefix for approvals, and `{aggregate}` the short name of the
 * service.
 */
export function endpoints(shared: Rules = {}): Verbs {
  const verb = (method: HttpRequest['method']) =>
    ((path: Path, rules?: ServiceKey | Rules) =>
      call(method, path, { ...shared, ...(typeof rules === 'string' ? { service: rules } : rules) })) as Verb
  return { get: verb('GET'), post: verb('POST'), put: verb('PUT'), delet: verb('DELETE') }
}

/** The key of a service, or a path such as "purchase-execute/cg". */
export type Service = ServiceKey | `${string}/${string}` | '' | null

/** Options of a single call, beside its parameters. */
export interface Asking {
  /** Another service than the usual one. */
  service?: Service
  /** Another identity than the present one. */
  identity?: string | null
  /** The address of another server than the usual one. Ignored if it is empty. */
  server?: string | null
  /** A part of the path that a few calls leave open, such as "personal". */
  kind?: string
  /** Sends no login, as public pages do. */
  notToken?: boolean
  /** A login that has not begun yet, in place of the present one. */
  token?: string
}

/** One call of the platform. The caller names the type of the data that it reads; without one it can read none. */
export type Call = <T = void>(params?: unknown, asking?: Asking) => Promise<ResponseEnvelope<T>>

/** A call whose data have a type, because several callers use them. */
type TypedCall<Data> = (params?: unknown, asking?: Asking) => Promise<ResponseEnvelope<Data>>

/** Answers a file's bytes, or a reply where there is no file. */
type FileCall = (params?: unknown, asking?: Asking) => Promise<ArrayBuffer | ResponseEnvelope<never>>

/** How a call is sent, beyond its path. */
export interface Rules extends Omit<RequestOptions, 'baseUrl' | 'secondPath'> {
  /** The usual service. A caller can name another one. */
  service?: ServiceKey
  /** A fixed service, which callers can't change; empty for none. */
  only?: ServiceKey | ''
  /** The server, if it is not that of the chosen platform. */
  at?: keyof typeof SERVERS
  /** Fields that are added to every call. */
  adds?: Record<string, string>
}

const SERVERS = {
  center: deployment.centerServerUrl,
  login: deployment.loginServerUrl,
  ca: deployment.caSearverUrl,
  collection: deployment.dataCollectionServerUrl,
}

/** A path, or a function for one that depends on the call. `service` is the service's part of the path. */
type Path = string | ((call: { params: any; identity?: string | null; kind: string; service: string }) => string)

interface Verb {
  (path: Path, rules: Rules & { responseType: 'arraybuffer' }): FileCall
  (path: Path, rules?: ServiceKey | Rules): Call
  <Data>(path: Path, rules?: ServiceKey | Rules): TypedCall<Data>
}

type Verbs = Record<'get' | 'post' | 'put' | 'delet', Verb>

const call =
  (method: HttpRequest['method'], path: Path, { service: usual, only, at, adds, ...options }: Rules): Call =>
  (params, { service, identity, server, kind = '', notToken = options.notToken, token } = {}) => {
    const key = only ?? (service || usual || '')
    const secondPath = servicePathTable[key as ServiceKey] ?? key
    const marks: Record<string, () => string> = {
      as: () => prefix(identity),
      apiPre: () => fetchApiPre(),
      aggregate: () => getAggregateUrl(secondPath, ''),
    }
    const text = typeof path === 'string' ? path : path({ params, identity, kind, service: secondPath })
    const filled = text.replace(/\{(\w+)\}/g, (_, mark: string) => marks[mark]!())
    const data = adds ? { ...(params as object), ...adds } : params
    const baseUrl = server || (at && SERVERS[at])
    return request(method, filled, data, { ...options, notToken, token, baseUrl, secondPath })
  }
