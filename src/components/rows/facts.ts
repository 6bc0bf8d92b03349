import { h, type FunctionalComponent, type VNodeChild } from 'vue'
import { NOT_COME } from './emptyText'
import StateTag from './StateTag.vue'

/**
 * How a value reads in every row. The state, the deadline and the amount are what people look for first: they are
 * recognised by their label, and stand out. The texts stay as they are.
 */
export function factOf(label = '', value: VNodeChild): VNodeChild {
  if (typeof value !== 'string' && typeof value !== 'number') return value
  const text = String(value)
  if (!text) return text
  if (['--', '…', NOT_COME].includes(text)) return h('span', { class: 'fact-none' }, text)
  // "…时项目状态" is a setting: what would become of the project.
  if (/^[^时]*状态[：:]?$/.test(label)) return h(StateTag, { text })
  if (/截止|截标/.test(label) && text.includes('-')) return h('b', [wholeIn(text)])
  if (/电话|手机|座机|联系方式|邮箱|邮件/.test(label)) return reachable(text)
  return /元|金额|(预算|价|费)$/.test(label) || text.endsWith('元') ? amount(text) : wholeIn(text)
}

/** Dates and numbers with a hyphen stay in one piece, wherever the text around them breaks. */
function wholeIn(text: string): VNodeChild {
  // Without `\b`, a long text without spaces would be searched again from each of its characters.
  const parts = text.split(/(\b\w+(?:-\w+)+)/)
  if (parts.length < 3 || parts[1] === text) return text
  return parts.map((part, at) => (at % 2 ? h('span', { class: 'fact-whole' }, part) : part))
}
/** A text that is no fact of a row. Its dates and numbers stay in one piece too. */
export const Words: FunctionalComponent<{ text?: string | null }> = ({ text }) => wholeIn(text ?? '')
Words.props = ['text']

/** Digits in groups of three. The gaps are only drawn, so a screen reader still reads one number. */
function amount(text: string): VNodeChild {
  // This text has its commas already.
  if (/^\d{1,3}(,\d{3})+(\.\d+)?$/.test(text)) return h('b', text)
  const [, whole = '', part = '', unit] = /^(-?\d{1,20})(\.\d+)?(\D*)$/.exec(text) ?? []
  const groups = whole.match(/-?\d{1,3}(?=(?:\d{3})*$)/g)
  if (!groups) return text
  const spoken = { role: 'img', 'aria-label': whole + part }
  return [h('b', { class: 'fact-amount', ...spoken }, [...groups.map((digits) => h('i', digits)), part]), unit]
}

const reachable = (text: string): VNodeChild => {
  if (/^[\w.+-]+@[\w.-]+$/.test(text)) return h('a', { href: `mailto:${text}` }, text)
  return /^\+?\d[\d -]{6,16}$/.test(text) ? h('a', { href: `tel:${text.replace(/ /g, '')}` }, text) : text
}

/**
 * A label in more than one line breaks between its words, and never before a closing sign. A single character belongs to
 * the word before it, as the 费 of 服务费 does.
 */
export function labelOf(label = ''): VNodeChild {
  if (label.length <= ONE_LINE || !words) return label
  const pieces: string[] = []
  for (const { segment } of words.segment(label)) {
    const before = pieces.pop() ?? ''
    const mayBreak = before && !/[（(]$/.test(before) && /^([\p{L}\d]{2}|[（(])/u.test(segment)
    pieces.push(...(mayBreak ? [before, segment] : [before + segment]))
  }
  const broken = pieces.flatMap((piece, at) => (at ? [h('wbr'), piece] : [piece]))
  // Screen readers would stop at each piece. With the first of these roles that they know, they read them as one text.
  return h('span', { role: 'text paragraph' }, broken)
}
/** The asterisk of a label needs room too. */
const ONE_LINE = 7
const words = Intl.Segmenter && new Intl.Segmenter('zh', { granularity: 'word' })
