import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { NoReply } from './errors'
import { upload } from './transfer'

/** A fake connection, on which the test moves the bytes. */
class Line {
  static last: Line
  upload: { onprogress?: (event: object) => void } = {}
  onload = () => {}
  onabort = () => {}
  onloadend = () => {}
  status = 200
  response = new Blob(['ok'])
  constructor() {
    Line.last = this
  }
  open() {}
  send() {}
  abort() {
    this.onabort()
    this.onloadend()
  }
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('XMLHttpRequest', Line)
})
afterEach(() => void vi.useRealTimers())

it('a photo takes the time that it needs, and is given up where nothing moves any more', async () => {
  const send = () => upload({ url: '/upload', fields: [], file: new File(['x'], 'a.jpg') })
  const slow = send()
  for (let loaded = 0; loaded < 5; loaded++) {
    vi.advanceTimersByTime(50_000)
    Line.last.upload.onprogress!({ loaded, total: 5 })
  }
  Line.last.onload()
  expect((await slow).status).toBe(200)

  const still = send()
  vi.advanceTimersByTime(60_000)
  await expect(still).rejects.toThrow(NoReply)
})
