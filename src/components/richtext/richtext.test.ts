import { Editor } from '@tiptap/core'
import { expect, it, vi } from 'vitest'
import { fetchHtml } from './htmlFile'
import { MARKUP } from './markup'

it.each([
  ['<html><head><title>x</title></head><body class="notice"><p>甲</p></body></html>', '<p>甲</p>'],
  ['<p>甲</p>', '<p>甲</p>'],
  ['<head><style>p { margin: 0 }</style></head><body></body></html>\n', ''],
])('reads the body of %s', async (page, body) => {
  vi.stubGlobal('fetch', async () => new Response(page))
  expect(await fetchHtml({ htmlFileUrl: '/notice.html', htmlFileId: 'unused' })).toBe(body)
})

it('takes an empty answer for a failure, not for a notice without text', async () => {
  vi.stubGlobal('fetch', async () => new Response(''))
  await expect(fetchHtml({ htmlFileUrl: '/notice.html' })).rejects.toThrow()
})

it('edits a text without stripping what its toolbar does not offer', () => {
  const content =
    '<p style="text-align: center;">公告<span style="color: red;">变更<span style="font-size: 20px;">10<sup>3</sup></span></span></p>' +
    '<table border="1"><tbody><tr><td colspan="2" style="width: 50%;"><p>岚川</p></td></tr></tbody></table>' +
    '<video src="/film.mp4"></video>'
  const html = new Editor({ extensions: MARKUP, content }).getHTML()
  const inside = 'color: red;">变更<span style="font-size: 20px;">10<sup>3</sup>'
  for (const kept of ['text-align: center', inside, 'border="1"', 'colspan="2"', 'width: 50%', 'src="/film.mp4"']) {
    expect(html).toContain(kept)
  }
})
