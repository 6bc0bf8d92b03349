import { html, raw } from 'hono/html'
import encodeQR from 'qr'
import type { World } from '../world'
import type { RequestKind } from '../world/certificates'
import { page } from './page'

const KINDS: [type: RequestKind, title: string, initExtMessage?: string][] = [
  ['1', '签名：滨江新城综合管廊工程施工一标段招标公告'],
  ['2', '加密：投标文件'],
  ['3', '解密：上一份加密的文件'],
  ['4', '登录：岚川城投电子采购平台'],
  ['5', '撤销：上一次签名的印章'],
  [
    '1',
    '签名：只有另一家企业可以签',
    JSON.stringify({ admin: true, systemCode: 'supplierSystem', corporateIdentity: '0' }),
  ],
]

const STATES: Record<string, string> = { 2: '已完成', 3: '已取消', 4: '失败' }

/** The page at a desk on which a person shows codes for the phone: a new request of each kind, and how earlier ones went. */
export function codesDesk({ certificates }: World, origin: string) {
  const earlier = certificates.requests.filter(({ status }) => status).slice(-10)
  const codes = KINDS.map(([type, title, more]) => {
    const { guid } = certificates.ask(type, title, more)
    return { title, text: JSON.stringify({ guid, url: `${origin}/cert/desk` }) }
  })
  return page(
    '证书二维码',
    html`<style>
        main {
          display: grid;
          grid-template-columns: repeat(3, 1fr);
          gap: 24px;
        }
        figure {
          margin: 0;
        }
        p {
          overflow-wrap: anywhere;
        }
        textarea {
          width: 100%;
        }
      </style>
      <h1>用手机扫一扫</h1>
      <main>
        ${[...codes, { title: '印章平台的二维码', text: 'seal:20260001' }].map(
          ({ title, text }) =>
            html`<figure>
              ${raw(encodeQR(text, 'svg', { border: 4 }))}
              <figcaption>${title}</figcaption>
              <textarea readonly rows="3">${text}</textarea>
            </figure>`,
        )}
      </main>
      <h2>已回复的请求</h2>
      ${
        earlier.length
          ? earlier.map(({ title, status, value }) => html`<p>${title} <b>${STATES[status!]}</b> ${value}</p>`)
          : '目前没有。'
      } `,
  )
}
