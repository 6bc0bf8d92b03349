import deployment from '@deployment'
import { fetchApiPre, getAggregateUrl, prefix } from '@/session'
import { request, type Reply, type RequestOptions } from './request'
import { servicePathTable, type ServiceKey } from './services'

/**
 * The verbs with which a module lists its calls, one a line: path, then default service or further rules. In a path,
 * `{as}` stands for the prefix of the identity that the caller names, else of the present one; `{apiPre}` for that of
 * approvals; `{aggregate}` for the short name of the service.
 */
export function endpoints(shared: Rules = {}): Verbs {
  const verb = (method: 'GET' | 'POST') => (path: Path, rules?: ServiceKey | Rules) =>
    call(method, path, { ...shared, ...(typeof rules === 'string' ? { service: rules } : rules) })
  return { get: verb('GET') as Verb, post: verb('POST') as Verb }
}

/** A service by its key, or path segments of one's own such as "purchase-execute/cg". */
export type Service = ServiceKey | `${string}/${string}` | '' | null

/** What a caller may say beside the parameters. */
export interface Asking {
  /** The service that answers in place of the usual one. */
  service?: Service
  /** The identity to act for, in place of the present one. */
  identity?: string | null
  /** The address of the server that answers in place of the usual one. Empty for that one. */
  server?: string | null
  /** The path segment that a few calls leave open, such as "personal". */
  kind?: string
  /** Public pages ask without a login. */
  notToken?: boolean
}

/** One call of the platform. The caller names the type of the data that it reads. */
export type Call = <T = any>(params?: unknown, asking?: Asking) => Promise<Reply<T>>

/** A call whose data several callers read. Their type stands beside its address. */
type TypedCall<Data> = (params?: unknown, asking?: Asking) => Promise<Reply<Data>>

/** Answers a file's bytes, or a reply where there is no file. */
type FileCall = (params?: unknown, asking?: Asking) => Promise<ArrayBuffer | Reply<never>>

/** How a call is sent, beyond its path. */
export interface Rules extends Omit<RequestOptions, 'baseUrl' | 'secondPath'> {
  /** The service that answers unless the caller names another one. */
  service?: ServiceKey
  /** The service that answers whatever the caller names; empty for none. */
  only?: ServiceKey | ''
  /** The server that answers in place of the chosen platform. */
  at?: keyof typeof SERVERS
  /** Fields that go along with whatever the caller sends. */
  adds?: Record<string, string>
}

const SERVERS = {
  center: deployment.centerServerUrl,
  login: deployment.loginServerUrl,
  ca: deployment.caSearverUrl,
  dataCollection: deployment.dataCollectionServerUrl,
}

/** A few paths depend on what the caller gives; `service` is the service's segment. */
type Path = string | ((call: { params: any; identity?: string | null; kind: string; service: string }) => string)

interface Verb {
  (path: Path, rules: Rules & { responseType: 'arraybuffer' }): FileCall
  (path: Path, rules?: ServiceKey | Rules): Call
  <Data>(path: Path, rules?: ServiceKey | Rules): TypedCall<Data>
}

interface Verbs {
  get: Verb
  post: Verb
}

const call =
  (method: 'GET' | 'POST', path: Path, { service: usual, only, at, adds, ...options }: Rules): Call =>
  (params, { service, identity, server, kind = '', notToken = options.notToken } = {}) => {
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
    return request(method, filled, data, { ...options, notToken, baseUrl, secondPath })
  }
