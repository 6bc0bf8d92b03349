import { expect, it } from 'vitest'
import { marginsOf } from './olderGap'

it.each([
  ['.a{display:flex;gap:8px}', '.a>*+*{margin-left:8px}'],
  ['.a,.b{display:inline-flex;gap:0 var(--gap)}', '.a>*+*,.b>*+*{margin-left:var(--gap)}'],
  ['.a{display:flex;flex-direction:column;gap:8px 2px}', '.a>*+*{margin-top:8px}'],
  ['.a{display:flex;flex-wrap:wrap;gap:var(--gap-s)}', '.a>*{margin-right:var(--gap-s);margin-bottom:var(--gap-s)}'],
  ['.a{display:grid;gap:8px}', undefined],
  ['.a{display:flex}', undefined],
])('%s keeps its distance by %s', (rule, margins) => {
  const sheet = document.head.appendChild(document.createElement('style'))
  sheet.textContent = rule
  expect(marginsOf(sheet.sheet!.cssRules[0] as CSSStyleRule)?.replace(/\s/g, '')).toBe(margins)
  sheet.remove()
})
