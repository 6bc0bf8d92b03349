import { randomInt } from 'node:crypto'
import type { Call } from './service'
import type { World } from './world'

/** "Sends" a code: it stands in the log and, when the server runs by hand, on its console. */
export function sendCode(phone: string, { world, remark }: Call): void {
  const code = String(randomInt(100_000, 1_000_000))
  world.codes.set(phone, code)
  remark(`短信验证码 ${code}（${phone}）`)
}

/** Works for everybody, so that nobody has to look into the log. */
export const DEMO_CODE = '123456'

/** What was sent by text message is good for one use. */
export const useSentCode = (world: World, phone: string, typed: string): boolean =>
  typed === DEMO_CODE || useCode(world, phone, typed)

/** A code is good for one use. */
export function useCode(world: World, key: string, typed: string): boolean {
  const good = Boolean(typed) && world.codes.get(key) === typed
  if (good) world.codes.delete(key)
  return good
}
