import { readdirSync } from 'node:fs'
import type { Answer, Service } from './service'

export interface Declared {
  method: string
  /** The path in the router's own notation. */
  route: string
  type: 'json' | 'form' | 'multipart'
  open: boolean
  answer: Answer
}

/** Everything that may stand where a declared path says `{p}`. */
const IDENTITIES =
  'cg|tb|jd|ht|trans|center/corp|center|platform|subjectLib|bigdata|financeService|purchaseManage|sub|kzt|order'

/** Collects what the modules below services/ declare. Literal paths come before those with a placeholder. */
export async function findAddresses(): Promise<Declared[]> {
  const folder = new URL('./services/', import.meta.url)
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.ts'))
  const services = await Promise.all(
    files.map(async (file) => {
      const module = await import(/* @vite-ignore */ new URL(file, folder).href)
      return { file, ...(module.default as Service) }
    }),
  )
  const places = new Map<string, string>()
  const declared = services.flatMap(({ file, base, addresses }) =>
    Object.entries(addresses).map(([address, answer]) => {
      const found = read(base, address, answer)
      const name = `${found.method} ${found.route}`
      /** Two people may add the same address at the same time; the platform goes on with the first. */
      if (places.has(name)) console.warn(`${places.get(name)} and ${file} both declare ${name}`)
      places.set(name, places.get(name) ?? file)
      return found
    }),
  )
  return declared.sort((one, other) => Number(one.route.includes(':')) - Number(other.route.includes(':')))
}

function read(base: string, address: string, answer: Answer): Declared {
  const [method = '', path = '', ...words] = address.split(' ')
  return {
    method,
    route: (base + path).replace('{p}', `:p{${IDENTITIES}}`).replace(/\/\{(\w+)\}/g, '/:$1'),
    type: words.includes('form') ? 'form' : words.includes('multipart') ? 'multipart' : 'json',
    open: words.includes('open') || path.includes('/noauth/'),
    answer,
  }
}
