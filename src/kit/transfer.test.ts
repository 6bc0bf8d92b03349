import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { NoReply } from './errors'
import { download, upload } from './transfer'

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

it('a page that comes in place of a file is no answer, unless that is what the file is', async () => {
  const fetched = (url: string, type = 'text/html') => {
    const file = download({ url })
    Line.last.response = new Blob(['\n<!DOCTYPE html><title>上网认证</title>'], { type })
    Line.last.onload()
    return file
  }
  await expect(fetched('/files/合同.pdf')).rejects.toThrow(NoReply)
  expect((await fetched('/files/公告.html?key=1')).status).toBe(200)
  expect((await fetched('blob:https://phone/7')).status).toBe(200)
  expect((await fetched('/files/清单.xls', 'application/vnd.ms-excel')).status).toBe(200)
})
