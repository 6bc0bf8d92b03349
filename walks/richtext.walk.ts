import { once } from 'es-toolkit'
import { build, type Rolldown } from 'vite'
import { expect, it } from 'vitest'
import { usePhone } from './app'

const phone = usePhone()

const bundle = once(async () => {
  const lib = { entry: 'src/components/richtext/sanitize.ts', formats: ['iife' as const], name: 'richtext' }
  const [built] = (await build({
    configFile: false,
    logLevel: 'silent',
    build: { lib, write: false },
  })) as Rolldown.RolldownOutput[]
  return built!.output[0].code
})

/** What keeps server HTML harmless is tried where it has to hold: in a browser, which parses as only a browser does. */
async function shown(html: string, options = {}): Promise<string> {
  await phone.page.evaluate(await bundle())
  return phone.page.evaluate(
    ([text, how]) => {
      const box = document.createElement('div')
      document.body.append(box)
      box.innerHTML = (window as any).richtext.sanitize(text, how)
      return box.innerHTML
    },
    [html, options] as const,
  )
}

const LEFT_OUT = '［此处内容请在电脑上查看］'

it('server HTML keeps its text, loses whatever could run, ask or reach beyond it, and says where', async () => {
  const html = await shown(`
    <p style="color:red;position:fixed!important">公告</p><script>window.ran = 1</script><img src="/none" onerror="window.ran = 2">
    <iframe src="javascript:parent.ran = 3"></iframe><a href="javascript:window.ran = 4">原文</a>
    <svg><script>window.ran = 5</script></svg><style>body { display: none }</style>
    <form action="//example.com"><input type="hidden"><input value="1%">表格</form><b id="app">编号</b>`)
  await phone.page.waitForTimeout(200)
  expect(html.replace(/\s+/g, ' ').trim()).toBe(
    `<p style="color: red;">公告</p><img src="/none"> ${LEFT_OUT}<a>原文</a> ${LEFT_OUT} ${LEFT_OUT}表格<b>编号</b>`,
  )
  expect(await phone.page.evaluate(() => (window as any).ran)).toBeUndefined()
})

it('what a law names in its text never passes for a part of the browser or of the app', async () => {
  expect(await shown('<h2 id="navigation">总则</h2>', { keepIds: true })).toBe(
    '<h2 id="user-content-navigation">总则</h2>',
  )
})

it('on a phone no part of a text is cut off or covered by what was meant for the width of a PC', async () => {
  const html = await shown(
    '<table class="van-ellipsis" height="40" style="width:100%;height:40px"><tbody><tr><td>质保金</td></tr></tbody></table>' +
      '<p style="float:right;margin-left:300px;color:#fff;background-color:#1f4e79">预付款</p>',
  )
  expect(html).toBe(
    '<table style="width: 100%;"><tbody><tr><td>质保金</td></tr></tbody></table>' +
      '<p style="color: rgb(255, 255, 255); background-color: rgb(31, 78, 121);">预付款</p>',
  )
})

it('type whose size an office program has fixed grows with the rest', async () => {
  expect(await shown('<p style="font-size: 14px">公告<b style="font-size: 10.5pt">变更</b></p>')).toBe(
    '<p style="font-size: 0.875rem;">公告<b style="font-size: 0.875rem;">变更</b></p>',
  )
})

it('the paragraphs and lines of a text stay apart as they were written', async () => {
  const html = '<p style="text-indent: 28pt;">一、范围</p><p style="white-space: pre-line;">甲\n乙</p>'
  expect(await shown(html)).toBe(html)
  expect(await shown('<p style="text-indent: -21pt">质保金</p>')).toBe('<p style="">质保金</p>')
})
