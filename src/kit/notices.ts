import { nextTick, reactive, shallowRef } from 'vue'
import { awaitAnswer, cover, type Asked } from './covers'
import { GivenUp, reasonOf, ToldError } from './errors'

export interface Question {
  title?: string
  text: string
  confirm?: string
  /** The words of the second button; false for a message with one button. */
  cancel?: string | false
  /** Hides everything below the question, at once. */
  covers?: boolean
}

interface Mask {
  text?: string
  /** Stops waiting for something that may never end. */
  giveUp?: () => void
}

/** The toast and the loading masks over all screens. `Notices.vue` draws them. */
export const notices = reactive({
  /** Screen readers read each new one out, also in the same words, as its key makes it an element of its own. */
  toast: undefined as { text: string; key: symbol } | undefined,
  busy: [] as Mask[],
  /** For screen readers alone. */
  said: '',
})
export const question = shallowRef<Asked<Question, boolean>>()
export const choice = shallowRef<Asked<string[], number | undefined>>()

/** How long a text shows at least, and how much longer for each character. */
const TOAST_MS = 2000
const CHARACTER_MS = 150
const readingTime = (text?: string | null) => Math.max(TOAST_MS, (text?.length ?? 0) * CHARACTER_MS)
let toastTimer: ReturnType<typeof setTimeout> | undefined
let sayingTimer: ReturnType<typeof setTimeout> | undefined

/** A short text near the top of the screen. A new one replaces the old; it survives a change of screen. */
export function toast(text: string | undefined | null, ms = readingTime(text)): () => void {
  clearTimeout(toastTimer)
  if (!text) {
    notices.toast = undefined
    return () => {}
  }
  const mine = reactive({ text, key: Symbol() })
  const end = () => {
    if (notices.toast === mine) notices.toast = undefined
  }
  notices.toast = mine
  toastTimer = setTimeout(end, ms)
  return end
}

/** Tells those who can't see the screen what has come of something, also twice in the same words. */
export async function say(text: string): Promise<void> {
  clearTimeout(sayingTimer)
  notices.said = ''
  await nextTick()
  notices.said = text
  sayingTimer = setTimeout(() => (notices.said = ''), readingTime(text))
}

/** Shows an error the way every screen does: as a toast with its reason. */
export function toastError(error: unknown): void {
  if (!(error instanceof ToldError)) toast(reasonOf(error))
}

const SLOW_MS = 5000

/** Shows a loading mask. Returns a function that ends it; the mask goes when all its users have ended it. */
export function busy(text?: string): () => void {
  const mine: Mask = reactive({ text })
  const slow = setTimeout(() => (mine.text = '响应较慢，请稍候…'), SLOW_MS)
  const uncover = cover(() => mine.giveUp?.())
  notices.busy.push(mine)
  return () => {
    clearTimeout(slow)
    uncover()
    const index = notices.busy.indexOf(mine)
    if (index >= 0) notices.busy.splice(index, 1)
  }
}

/** Shows the loading mask while the work runs, and removes it even after an error. */
export async function whileBusy<T>(work: () => Promise<T>, text?: string): Promise<T> {
  const end = busy(text)
  try {
    return await work()
  } finally {
    end()
    // What was tapped has the focus again before a sheet opens, and so also when that one closes.
    await nextTick()
  }
}

/** Fetches something behind a mask. The person can stop waiting: then it fails without a word. */
export const fetchBehindMask = <T>(fetch: () => Promise<T>): Promise<T> =>
  whileBusy(() => untilGivenUp(fetch(), new ToldError()))

/**
 * Fetches what a tap asks for, behind a mask, and shows it, unless the person has stopped waiting. If that fails, the
 * reason shows. What is sent needs `submit` instead.
 */
export const fetchForTap = <T>(fetch: () => Promise<T>, show: (fetched: T) => unknown): Promise<unknown> =>
  fetchBehindMask(fetch).then(show).catch(toastError)

/**
 * For work that nothing but a person can tell to be dead: behind a mask, the back key and a button stop waiting for it.
 * Without a mask the screen's own way back is open.
 */
export function untilGivenUp<T>(
  work: Promise<T>,
  failure: Error = new GivenUp('已停止等待，请核对操作是否已完成'),
): Promise<T> {
  const mask = notices.busy.at(-1)
  if (!mask) return work
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(failure)
    mask.giveUp = giveUp
    // The bridge of an Android WebView answers at once, without a promise.
    Promise.resolve(work)
      .then(resolve, reject)
      .finally(() => {
        if (mask.giveUp === giveUp) mask.giveUp = undefined
      })
  })
}

/** Asks a question with one or two buttons. The back key and a newer question answer it with no. */
export const ask = (asked: Question): Promise<boolean> => awaitAnswer(question, asked, false)

/** Lets a person pick an action. Returns its index, or undefined if they cancel. */
export const choose = (actions: string[]): Promise<number | undefined> => awaitAnswer(choice, actions, undefined)
