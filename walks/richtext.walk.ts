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

it('on a phone a text says all that it says on a PC, for whose width it was laid out', async () => {
  const html = await shown(
    '<table class="van-ellipsis" height="40" style="width:100%;height:40px"><tbody><tr><td>质保金</td></tr></tbody></table>' +
      '<p style="float:right;width:calc(100vw - 390px)">预付款</p><xmp>附则</xmp>',
  )
  expect(html).toBe(
    '<table style="width: 100%;"><tbody><tr><td>质保金</td></tr></tbody></table><p style="">预付款</p>［此处内容请在电脑上查看］',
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
  expect(await shown('<p style="text-indent: -900px">质保金</p>')).toBe('<p style="">质保金</p>')
})

it('no text hides from phones what it shows on a PC', async () => {
  const CASES = [
    ['<p hidden style="display: block">质保金</p>', '<p style="">质保金</p>'],
    ['<p style="font-size: 0"><b style="font-size: medium">质保金</b></p>', '<p style=""><b style="">质保金</b></p>'],
    ['<p style="color: #fff; box-shadow: 0 0 9px #000">质保金</p>', '<p style="">质保金</p>'],
    ['<table bgcolor="black"></table><p style="background: #000">附则</p>', '<table></table><p style="">附则</p>'],
    ['<img width="1" style="min-width: 9em" src="/a.png">', '<img style="" src="/a.png">'],
    ['<font color="red">质保金</font>', '<font style="color: red;">质保金</font>'],
  ] as const
  for (const [html, read] of CASES) expect(await shown(html)).toBe(read)
})

it('where a part does not show on a phone, the text says so', async () => {
  const CASES = [
    '<title style="display: block">质保金</title>',
    '<bdo dir="rtl">2001</bdo>',
    '<noscript><i title="</noscript>不予退还<i title=""></i></noscript>',
    '<div><template shadowrootmode="open">不予退还</template>退还</div>',
    '<img src=" data: image/svg+xml,<svg/>">',
  ]
  for (const html of CASES) expect(await shown(html)).toContain(LEFT_OUT)
})
