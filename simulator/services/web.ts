import { readFileSync } from 'node:fs'
import { DRAWINGS } from '../drawings'
import { service, type Answer } from '../service'

const stored = (file: string, type: string): Answer => {
  const content = readFileSync(new URL(`../${file}`, import.meta.url))
  return () => new Response(content, { headers: { 'Content-Type': type } })
}
const HTML = 'text/html; charset=utf-8'
const WORD = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'

const picture: Answer = (_, { path: { folder, name = '' } }) => {
  const drawing = DRAWINGS[folder ? `${folder}/${name}` : name]
  return new Response(drawing, { status: drawing ? 200 : 404, headers: { 'Content-Type': 'image/svg+xml' } })
}

/** Pages and pictures of the platform's web front that the client shows inside itself. */
export default service('', {
  'GET /web-public/app-resources/images/{name} open': picture,
  'GET /web-public/app-resources/images/{folder}/{name} open': picture,
  'GET /web-public/app-resources/file/fengongshixiangmubushouquanshu.docx open': stored(
    'files/authorization.docx',
    WORD,
  ),
  'GET /web-public/app-resources/bpmn-component/bpmn.html open': stored('pages/flow.html', HTML),
  'GET /web-public/legal.html open': stored('pages/legal.html', HTML),
  'GET /web-purchase/pdfn/web/viewer.html open': stored('pages/viewer.html', HTML),
  'GET /web-contract-management-system/pdf/web/viewer.html open': stored('pages/viewer.html', HTML),
})
