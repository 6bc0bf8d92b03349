import { createHash, randomUUID } from 'node:crypto'
import type { Calendar } from '../facts/calendar'

/** What somebody at a desk wants done with a certificate, as the certificate server numbers it. */
export type RequestKind = '1' | '2' | '3' | '4' | '5'

interface DeskRequest {
  guid: string
  type: RequestKind
  title: string
  message: string
  initExtMessage: string
  /** "2" done, "3" cancelled, "4" failed; nothing while the desk waits. */
  status?: string
  value?: string
  /** The certificate that was used. */
  serial_num?: string
}

interface Holder {
  name: string
  phone: string
  certNo: string
  /** When the name was proven. Nothing was ordered before. */
  since: number
  companyName?: string
  companyCode?: string
}

/** A certificate, from its order to its end. */
export interface Certificate {
  id: string
  holder: Holder
  isDownloaded: boolean
  cert: Record<string, any>
  order: Record<string, any>
}

/** What each kind of request is written down as. */
const USES = { 1: 9, 2: 1, 3: 2, 4: 0, 5: 10 }

const AGENCY = '岚川电子认证服务有限公司'
const RED = '#c9302c'

export function certificates(time: Calendar) {
  const all: Certificate[] = []
  const logs: Record<string, any>[] = []
  const requests: DeskRequest[] = []
  let lastId = 60_000

  function order(holder: Holder, name: string, more: { isDownloaded?: boolean; cert?: object } = {}): Certificate {
    const id = String(++lastId)
    const isCompany = !!holder.companyCode
    const day = (offset: number) => Math.max(time.day(offset), holder.since)
    const certificate: Certificate = {
      id,
      holder,
      isDownloaded: !!more.isDownloaded,
      order: {
        id: Number(id),
        user_name: name,
        user_code: holder.companyCode ?? holder.certNo,
        install_name: holder.name,
        install_card: holder.certNo,
        install_phone: holder.phone,
        out_trade_no: `CA${id}`,
        shenqing_time: day(-36),
      },
      cert: {
        id,
        cert_name: name,
        cert_code: holder.companyCode ?? holder.certNo,
        title: `CN=${name},OU=${isCompany ? '机构' : '个人'},O=岚川,C=CN`,
        type: isCompany ? 1 : 0,
        cs_type_id: '911101088020176135',
        use_status: '1',
        grant_range: '1,2,3,4',
        begin_time: day(-36),
        end_time: time.day(329),
        down_time: day(-36),
        award_agency: AGENCY,
        password: '',
        ...serials(),
        ...more.cert,
      },
    }
    all.push(certificate)
    return certificate
  }

  return {
    all,
    logs,
    requests,
    /** Who is logged in at this server, by token. */
    logins: new Map<string, string>(),
    /** Administrators of a company's certificates, by its code. */
    administrators: new Map<string, string[]>(),
    find: (id: string) => all.find((one) => one.id === String(id)),
    ofPhone: (phone: string) => all.filter(({ order: { install_phone } }) => install_phone === phone),

    /** What everybody finds at their first login: used, run out, disabled and new ones. */
    begin(person: Holder, company?: Pick<Holder, 'companyName' | 'companyCode'>) {
      if (all.some(({ holder }) => holder.phone === person.phone)) return
      order(person, `${person.name}（个人）`)
      order(person, person.name, { isDownloaded: true, cert: { password: '246810' } })
      const past = { begin_time: time.day(-180), down_time: time.day(-180), end_time: time.day(-35) }
      if (person.since < past.end_time) order(person, `${person.name}（旧）`, { isDownloaded: true, cert: past })
      if (!company) return
      const holder = { ...person, ...company }
      order(holder, company.companyName!)
      order(holder, `${company.companyName}（投标）`, { isDownloaded: true, cert: { use_status: '0' } })
    },

    /** New keys need new numbers. */
    renew: ({ cert }: Certificate) => void Object.assign(cert, serials()),

    /** What the phone's plugin installs: here it can be read by whoever plays the plugin. */
    packed: ({ cert }: Certificate, key: 'serial_num' | 'enc_serial_number') =>
      Buffer.from(JSON.stringify({ serialNum: cert[key], subjectDn: cert.title, userName: cert.cert_name })).toString(
        'base64',
      ),

    /** A desk shows the code of a new request and waits. */
    ask(type: RequestKind, title: string, initExtMessage = ''): DeskRequest {
      const last = (kind: RequestKind) => requests.findLast((one) => one.type === kind && one.status === '2')
      const message = { 3: last('2')?.value, 5: last('1')?.serial_num }[type as '3'] ?? digestOf(title + lastId)
      const request = { guid: randomUUID(), type, title, message, initExtMessage }
      requests.push(request)
      return request
    },

    answer(request: DeskRequest, { status, value, serial_num }: { status: string; value: string; serial_num: string }) {
      Object.assign(request, { status, value, serial_num })
      const used = all.find(({ cert }) =>
        [cert.serial_num, cert.enc_serial_number].some((serial) => serial.toLowerCase() === serial_num),
      )
      if (!used) return
      logs.push({
        id: String(++lastId),
        cert_id: used.id,
        serial_num: used.cert.serial_num,
        type: USES[request.type],
        create_time: time.now(),
        content: request.title,
        user_name: used.holder.name,
        cert_title: used.cert.cert_name,
        file_sum: digestOf(request.message),
        result: status === '2' ? 1 : 0,
      })
    },
  }
}

const digestOf = (text: string) => createHash('sha256').update(text).digest('hex')

const serial = () => randomUUID().replaceAll('-', '').slice(0, 20).toUpperCase()
const serials = () => ({ serial_num: serial(), enc_serial_number: serial() })

/** A round seal with the holder's name across. */
export const sealOf = ({ holder }: Certificate) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240" fill="none" stroke="${RED}">
<circle cx="120" cy="120" r="108" stroke-width="6"/><path d="M120 52l7 21h22l-18 13 7 21-18-13-18 13 7-21-18-13h22z" fill="${RED}"/>
<text x="120" y="150" fill="${RED}" stroke="none" text-anchor="middle" font-size="${holder.companyName ? 15 : 30}">${holder.companyName ?? holder.name}</text></svg>`
