export interface Look {
  route?: string
  text: string
  /** Pictures, fields and the like, without words. */
  hasMore: boolean
  /** What moves without end, and so says that something is on its way. */
  waits: string[]
  odd: string[]
  addresses: string[]
}
export interface Watch {
  /** The screen in view. */
  route: () => string | undefined
  look: () => Look
  /** Taps the first thing that is not among those tapped before; tells its name. */
  tapNext: (before: string[]) => string | undefined
}

/** Runs in every frame before anything else, and sees all that a person could see there. */
export function watchPage() {
  // A runtime's own words and values that were never there have no place on a screen.
  const ODD =
    /\b(undefined|NaN|null|Infinity|Invalid Date|TypeError|ReferenceError)\b|\[object \w+\]|Cannot (read|set|destructure|convert|access) |is not (a function|iterable|defined|a constructor|valid JSON)|Unexpected (token|end)|Invalid (time value|array length)/
  const MARK = /console\.log\(\/ran-|演练/
  const SCRIPT = /^[\s\u0000-\u0020]*(javascript|vbscript|data:text\/html)/i
  const ADDRESSED = ['href', 'src', 'action', 'formaction', 'data', 'xlink:href']

  const isSeen = (element: Element | null | undefined) =>
    !!element?.checkVisibility({ opacityProperty: true, visibilityProperty: true })
  const around = (element: Element | null) =>
    element?.closest('[class]')?.getAttribute('class')?.trim().split(/\s+/).join('.') ?? ''

  const odd = new Set<string>()
  function judge(text: string | null | undefined, element: Element | null) {
    if (text && ODD.test(text) && !MARK.test(text) && isSeen(element))
      odd.add(`“${text.trim().slice(0, 90)}” in .${around(element)}`)
  }
  function read(node: Node) {
    if (node instanceof Text) return judge(node.data, node.parentElement)
    if (!(node instanceof Element) || /^(SCRIPT|STYLE)$/.test(node.tagName)) return
    for (const name of ['placeholder', 'alt', 'title', 'aria-label']) judge(node.getAttribute(name), node)
    if (node instanceof HTMLInputElement || node instanceof HTMLTextAreaElement) judge(node.value, node)
    for (const child of node.childNodes) read(child)
  }
  // Toasts are gone soon.
  new MutationObserver((changes) => {
    for (const { target, addedNodes } of changes)
      for (const node of addedNodes.length ? addedNodes : [target]) read(node)
  }).observe(document, { childList: true, characterData: true, subtree: true })

  const tappable = new WeakSet<Element>()
  const listen = EventTarget.prototype.addEventListener
  EventTarget.prototype.addEventListener = function (type: string, ...rest: [any, any?]) {
    if (type === 'click' && this instanceof Element) tappable.add(this)
    return listen.call(this, type, ...rest)
  }
  const opened: string[] = []
  window.open = (address) => {
    opened.push(String(address))
    return null
  }

  function scriptAddresses() {
    const found = opened.filter((address) => SCRIPT.test(address)).map((address) => `window.open ${address}`)
    // A picture runs nothing, wherever it comes from.
    for (const element of document.querySelectorAll('*:not(img)')) {
      const names = ADDRESSED.filter((name) => SCRIPT.test(element.getAttribute(name) ?? ''))
      if (/<script|on\w+=/i.test(element.getAttribute('srcdoc') ?? '')) names.push('srcdoc')
      for (const name of names) found.push(`<${element.localName} ${name}> in .${around(element.parentElement)}`)
    }
    return [...new Set(found)]
  }

  const topScreen = () => [...document.querySelectorAll<HTMLElement>('.screen[data-route]')].filter(isSeen).at(-1)
  const watch: Watch = {
    route: () => topScreen()?.dataset.route,
    look() {
      read(document.body)
      const screen = topScreen()
      const body = screen?.querySelector<HTMLElement>('.screen-body') ?? screen
      const waits = [...document.body.querySelectorAll('*')].filter((element) => {
        const { animationName, animationIterationCount } = getComputedStyle(element)
        return animationName !== 'none' && animationIterationCount.includes('infinite') && isSeen(element)
      })
      const wordless = body?.querySelectorAll('img, iframe, canvas, video, input, textarea, li, button') ?? []
      return {
        route: screen?.dataset.route,
        text: body?.innerText.trim() ?? '',
        hasMore: [...wordless].some(isSeen),
        waits: [...new Set(waits.map(around))],
        odd: [...odd],
        addresses: scriptAddresses(),
      }
    },
    tapNext(before) {
      for (const element of document.querySelectorAll<HTMLElement>('body *')) {
        if (!(element.matches('a, button, summary') || tappable.has(element)) || !isSeen(element)) continue
        if (element.closest('[inert], :disabled')) continue
        const words = (element.innerText ?? element.textContent).trim() || element.ariaLabel || element.localName
        const name = `${words.replace(/\s+/g, ' ').slice(0, 40)} in .${around(element)}`
        if (/返回|退出|注销|登录/.test(name) || before.includes(name)) continue
        element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, view: window }))
        return name
      }
    },
  }
  Object.assign(window, { watch })
}
