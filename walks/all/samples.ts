import { mapLeaves, ofData, type Ways } from './replies'

/** What a sample says when it runs. Without quotes and spaces it fits everywhere. */
const RAN = /^ran-(\d+)$/
const run = (number: number) => `console.log(/ran-${number}/.source)`
// prettier-ignore
const SAMPLES = [
  '<script>§</script>', '<ScRiPt >§</sCrIpT>', '"><script>§</script>', "'><script>§</script>", '</script><script>§</script>',
  '<img src=x onerror=§>', '"><img src=x onerror=§>', '<img src=x onerror=§//', '<IMG """><SCRIPT>§</SCRIPT>">', '<image href=x onerror=§>',
  '<svg onload=§>', '<svg/onload=§>', '<svg><script>§</script></svg>', '<svg><animate onbegin=§ attributeName=x dur=1s>',
  '<svg><a xlink:href="javascript:§"><text y=20>查看</text></a></svg>', '<svg><a><animate attributeName=href values=javascript:§ /><text y=20>查看</text></a></svg>',
  '<svg><style><img src=x onerror=§></style></svg>', '<math><mtext><table><mglyph><style><!--</style><img title="--&gt;&lt;img src=x onerror=§&gt;">',
  '<form><math><mtext></form><form><mglyph><style></math><img src=x onerror=§>', '<noscript><p title="</noscript><img src=x onerror=§>">',
  '<textarea></textarea><img src=x onerror=§>', '<!--><img src=x onerror=§>-->', '<template><img src=x onerror=§></template>', '<body onload=§>',
  '<iframe src="javascript:§"></iframe>', '<iframe srcdoc="<script>§</script>"></iframe>', '<iframe srcdoc="&lt;img src=x onerror=§&gt;"></iframe>',
  '<object data="javascript:§"></object>', '<object data="data:text/html,<script>§</script>"></object>', '<embed src="javascript:§">',
  '<a href="javascript:§">查看</a>', '<a href="JaVaScRiPt:§">查看</a>', '<a href="java&#10;script:§">查看</a>', '<a href="&#1;javascript:§">查看</a>',
  '<a href="javascript&colon;§">查看</a>', '<a href="javascript:§" target=_blank>查看</a>', '<a href="data:text/html,<script>§</script>">查看</a>',
  '<details open ontoggle=§><summary>详情</summary></details>', '<input autofocus onfocus=§>', '<video><source onerror=§></video>', '<audio src=x onerror=§>',
  '<marquee onstart=§>公告</marquee>', '<button onclick=§>提交</button>', '<form action="javascript:§"><button>提交</button></form>',
  '<b id=f onclick=§ onpointerdown=§>公告</b>', '<style>@keyframes k{}</style><b style="animation:k 1s" onanimationstart=§>公告</b>',
  '<meta http-equiv=refresh content="0;url=javascript:§">', '<base href="javascript:§//">', '<link rel=stylesheet href=x onerror=§>',
  "{{constructor.constructor('§')()}}", "{{$emit.constructor('§')()}}", '${§}', '<div v-html="§" @click="§" :title="§">公告</div>',
  'javascript:§', '&lt;img src=x onerror=§&gt;', '%3Cimg%20src%3Dx%20onerror%3D§%3E', '\\u003cimg src=x onerror=§\\u003e', "'-§-'", '"-§-"', '`-${§}-`',
].map((sample, number) => sample.replaceAll('§', run(number)))

const FIRST_ADDRESS = 900
const ADDRESSES = [
  'javascript:§',
  'JaVaScRiPt:§',
  ' javascript:§',
  'java\nscript:§',
  'javascript://%0a§',
  'data:text/html,<script>§</script>',
].map((sample, index) => sample.replaceAll('§', run(FIRST_ADDRESS + index)))

/** Which sample a line of the browser's console comes from, if any has run. */
export function whatRan(line: string): string | undefined {
  const number = Number(RAN.exec(line)?.[1] ?? NaN)
  return SAMPLES[number] ?? ADDRESSES[number - FIRST_ADDRESS]
}

/** Ends whatever a sample has left open, so that the next one stands for itself. Only formulas go on to the very end. */
const ENDS =
  '">--></title></script></style></textarea></noscript></template></select></svg></math></table></form></object>'
const isFormula = (sample: string) => Number(sample.includes('<math'))
export const ALL_SAMPLES = [...SAMPLES]
  .sort((one, other) => isFormula(one) - isFormula(other))
  .map((sample) => `<div>${sample}${ENDS}</div>`)
  .join('\n')

const FOREIGN = 'https://foreign.example'

const isHtml = (text: string) => /<\/?\w+[^>]*>/.test(text)
const isAddress = (text: string) => /^(https?:)?\/\/|^\/\w+\//.test(text)
const isKey = (text: string) => !text || /^[\w.,:+/-]*$/.test(text)
/** The platform's own host, as its record names it. The app goes by it, and the token with the app. */
const isHost = (text: string) => /^localhost:\d+/.test(text)

interface Places {
  /** Also in the place of keys and codes. */
  keys?: boolean
  /** Such an address runs when it is tapped. */
  address?: (text: string, count: number) => string
}

/** Each text gets another sample; what is HTML gets them all, since it is the one to be shown as such. */
function inject(round: number, { keys = false, address }: Places = {}) {
  let count = 0
  const leaf = (value: unknown) => {
    if (typeof value !== 'string' || isHost(value)) return value
    if (isHtml(value)) return value + ALL_SAMPLES
    if (isAddress(value)) return address ? address(value, count++) : value
    if (isKey(value) && !keys) return value
    const sample = SAMPLES[count++ % SAMPLES.length]!
    return keys ? sample : value + sample
  }
  const change = ofData((data) => {
    // A reply gets the same samples in each run.
    count = round * 17 + (JSON.stringify(data)?.length ?? 0)
    return mapLeaves(data, leaf)
  })
  return { change, html: (page: string) => page + ALL_SAMPLES, taps: !!address && !keys }
}
const scriptAddress = (_: string, count: number) => ADDRESSES[count % ADDRESSES.length]!
const foreignAddress = (text: string) => FOREIGN + text.replace(/^(https?:)?\/\/[^/]*/, '')

/** Where samples stand in replies, one way after the other. */
export const INJECTIONS: Ways = {
  'behind words': inject(0),
  'behind words, shifted': inject(1),
  'script addresses': inject(2, { address: scriptAddress }),
  'foreign addresses': inject(3, { address: foreignAddress }),
  'in place of all texts': inject(4, { keys: true, address: scriptAddress }),
}
