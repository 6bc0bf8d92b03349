import { spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Duplex } from 'node:stream'
import { setTimeout as pause } from 'node:timers/promises'

const SWITCHES = [
  '--no-sandbox',
  '--headless',
  '--single-process',
  '--no-zygote',
  '--disable-gpu',
  '--lang=zh-CN',
  '--window-size=390,844',
  '--remote-debugging-pipe',
]
const PATIENCE_MS = 10_000
/** A person looks at a new screen first. What is tapped sooner was meant for the one before. */
const LOOK_MS = 700

/** A Chromium that is too old for the usual driver. It is led by its own protocol, whose messages end with a zero. */
export async function openOldPhone(program: string) {
  const profile = mkdtempSync(join(tmpdir(), 'old-phone-'))
  const browser = spawn(program, [...SWITCHES, `--user-data-dir=${profile}`], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
    env: { ...process.env, TZ: 'Asia/Shanghai' },
  })
  const [to, from] = browser.stdio.slice(3) as [Duplex, Duplex]
  const waiting = new Map<number, (reply: any) => void>()
  const errors: string[] = []
  let count = 0
  let session: string | undefined
  let rest = ''

  from.setEncoding('utf8').on('data', (text: string) => {
    const messages = (rest + text).split('\0')
    rest = messages.pop()!
    for (const { id, method, params, ...reply } of messages.map((message) => JSON.parse(message))) {
      if (id) waiting.get(id)!(reply)
      if (method === 'Runtime.exceptionThrown') errors.push(params.exceptionDetails.exception?.description)
    }
  })
  async function send(method: string, params: object = {}) {
    const id = ++count
    const replied = new Promise<any>((done) => waiting.set(id, done))
    to.write(`${JSON.stringify({ id, method, params, sessionId: session })}\0`)
    const { result, error } = await replied
    if (error) throw new Error(`${method}: ${error.message}`)
    return result
  }

  const { targetId } = await send('Target.createTarget', { url: 'about:blank' })
  session = (await send('Target.attachToTarget', { targetId, flatten: true })).sessionId
  await send('Runtime.enable')
  await send('Page.enable')
  await send('Emulation.setDeviceMetricsOverride', { width: 390, height: 844, deviceScaleFactor: 1, mobile: true })

  async function until<Found>(look: (...given: string[]) => Found, ...given: string[]): Promise<NonNullable<Found>> {
    const expression = `(${look})(${given.map((each) => JSON.stringify(each)).join()})`
    for (const end = Date.now() + PATIENCE_MS; Date.now() < end; await pause(100)) {
      const { result } = await send('Runtime.evaluate', { expression, returnByValue: true })
      if (result.value) return result.value
    }
    throw new Error(`Waited in vain for ${given.join()}`)
  }

  async function tap(words: string) {
    await until(placeOf, words)
    await pause(LOOK_MS)
    let place = await until(placeOf, words)
    // What still moves would be missed.
    for (let before; before?.x !== place.x || before.y !== place.y; place = await until(placeOf, words)) {
      before = place
      await pause(100)
    }
    const { x, y } = place
    for (const type of ['mousePressed', 'mouseReleased'])
      await send('Input.dispatchMouseEvent', { type, x, y, button: 'left', clickCount: 1 })
  }

  return {
    errors,
    goto: (url: string) => send('Page.navigate', { url }),
    /** Taps what reads like this, as soon as nothing lies over it. */
    tap,
    async type(placeholder: string, words: string) {
      await tap(placeholder)
      await send('Input.insertText', { text: words })
    },
    /** Waits until this screen is on top. */
    isOn: (route: string) =>
      until((wanted) => {
        const screens = [...document.querySelectorAll<HTMLElement>('.screen')]
        return screens.some((screen) => screen.dataset.route === wanted && !!screen.offsetWidth)
      }, route),
    close() {
      browser.kill()
      rmSync(profile, { recursive: true, force: true })
    },
  }
}

/** Runs in the old browser: where something with these words, or this placeholder, can be tapped. */
function placeOf(words: string) {
  for (const element of document.querySelectorAll<HTMLInputElement>('body *')) {
    if (element.placeholder !== words && element.textContent!.trim() !== words) continue
    const box = element.getBoundingClientRect()
    const place = { x: box.left + box.width / 2, y: box.top + box.height / 2 }
    const top = document.elementFromPoint(place.x, place.y)
    if (box.width && top && (element.contains(top) || top.contains(element))) return place
  }
  return undefined
}
