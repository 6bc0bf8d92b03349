/** The parameters of a screen as texts, in the order of the opener. */
export type Query = Record<string, string>
/** The parameters for opening a screen. */
export type Params = Record<string, unknown>

export interface Address {
  /** The screen's path, without a slash in front. */
  route: string
  query: Query
}

/**
 * Parameters as texts. Missing ones are left out; lists and records become JSON. No address can hold half a character, with
 * which a name may end that somebody has cut.
 */
export function toQuery(params: Params = {}): Query {
  const kept = Object.entries(params).filter(([, value]) => value !== undefined && value !== null)
  return Object.fromEntries(
    kept.map(([key, value]) => [
      key,
      typeof value === 'object' ? JSON.stringify(value) : String(value).replace(/\p{Cs}/gu, ''),
    ]),
  )
}

export function writeAddress({ route, query }: Address): string {
  const text = Object.entries(query)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(value)}`)
    .join('&')
  return `/${route}${text && `?${text}`}`
}

/** Reads an address of our own or one from outside. "./" and "../" start from the folder of `from`. */
export function readAddress(text: string, from = ''): Address {
  const cut = text.indexOf('?')
  const path = cut < 0 ? text : text.slice(0, cut)
  const query: Query = {}
  for (const pair of cut < 0 ? [] : text.slice(cut + 1).split('&')) {
    const equals = pair.indexOf('=')
    const key = decode(equals < 0 ? pair : pair.slice(0, equals))
    if (key) query[key] = equals < 0 ? '' : decode(pair.slice(equals + 1))
  }
  return { route: resolve(path, from), query }
}

/** Decodes a text, or returns it unchanged if it is not encoded, as in some links and scanned codes. */
export function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

function resolve(path: string, from: string): string {
  if (!path.startsWith('.')) return path.replace(/^\//, '')
  const folders = from.split('/').slice(0, -1)
  for (const step of path.split('/')) {
    if (step === '..') folders.pop()
    else if (step !== '.') folders.push(step)
  }
  return folders.join('/')
}
