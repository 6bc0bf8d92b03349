import { mount } from '@vue/test-utils'
import { effectScope, nextTick, reactive } from 'vue'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import * as kit from '@/kit'
import { notices } from '@/kit/notices'
import { answerCalls } from '@/server/answerCalls.testing'
import { session } from '@/session'
import { freeName, isPicture, kindOf, sizeText } from './names'
import { createDownload, openRemoteFile } from './openRemoteFile'
import QkUpload from './QkUpload.vue'
import { useFileBox, type BoxOptions } from './useFileBox'

vi.mock('@/kit', async (original) => ({
  ...(await original<typeof kit>()),
  upload: vi.fn(),
  download: vi.fn(),
  openFile: vi.fn(() => true),
  savePicture: vi.fn(),
}))

it.each([
  [1023, '1023B'],
  [1024, '1.00KB'],
  [1048576, '1024.00KB'],
  [1048577, '1.00MB'],
  [1073741824, '1024.00MB'],
  [1099511627776, '1024.00GB'],
  [2199023255552, '2.00TB'],
])('%i bytes read %s', (bytes, text) => expect(sizeText(bytes)).toBe(text))

it.each([
  ['IMG_0001.JPG', 'blob:1', 'JPG', true],
  ['中标通知书', '/file/a.pdf?signature=x.png', 'PDF', false],
  ['签名', 'data:image/png;base64,AA', '', true],
  ['说明', '/file/1', '', false],
  ['报价\u202efdp.apk\u202c', '/file/1', 'APK', false],
])('%s at %s is of kind "%s"', (name, path, kind, picture) => {
  expect([kindOf({ name, path }), isPicture({ name, path })]).toEqual([kind, picture])
})

it('finds a name that is free', () => {
  expect(freeName('image.jpg', ['image.jpg', 'image(1).jpg'])).toBe('image(2).jpg')
  expect(freeName('说明', ['说明'])).toBe('说明(1)')
})

/** A file service: groups of names. Uploads wait until a test lets them through. */
function fileService(groups: Record<string, string[]>) {
  const refused = new Set<string>()
  const unanswered = new Set<string>()
  const deleted: string[] = []
  let lists = 0
  type Asked = Record<'pathId' | 'fileName', string>
  answerCalls({
    generatorUploadInfo: ({ pathId = `new${Object.keys(groups).length}` }: Partial<Asked>) => ({
      url: '/upload',
      pathId,
      pathPre: `${pathId}/`,
      formDTOList: [{ key: 'policy', value: 'p' }],
    }),
    generatorDownloadInfo({ pathId }: Asked) {
      lists++
      return groups[pathId]?.map((fileName) => ({ fileName, downLoadUrl: `/${lists}/${fileName}`, fileSize: 1 })) ?? []
    },
    deleteFile({ pathId, fileName }: Asked) {
      if (refused.has(fileName)) return { success: false, errMessage: '文件已归档，不能删除' }
      deleted.push(fileName)
      groups[pathId] = groups[pathId]!.filter((name) => name !== fileName)
      return unanswered.has(fileName) ? new TypeError('no connection') : undefined
    },
  })
  const uploads: ((status?: number) => Promise<void>)[] = []
  vi.mocked(kit.upload).mockImplementation(({ file, fields, signal }) => {
    const [group, name] = fields.at(-1)![1].split('/') as [string, string]
    expect([fields[0], name]).toEqual([['policy', 'p'], file.name])
    return new Promise((resolve, reject) => {
      signal!.onabort = () => reject(new kit.NoReply())
      uploads.push((status = 200) => {
        if (status === 200 && !signal!.aborted) groups[group] = [...new Set([...(groups[group] ?? []), name])]
        resolve({ status })
        return settle()
      })
    })
  })
  return { groups, refused, unanswered, deleted, uploads }
}

const settle = () => new Promise<void>((done) => setTimeout(done, 5))
const file = (name: string) => new File(['x'], name)

/** A box on a screen that keeps the group's id in its record, as screens do. */
async function boxFor(options: BoxOptions) {
  const record = reactive(options)
  const success = vi.fn(({ pathId }: { pathId: string }) => (record.pathId = pathId))
  const emptied = () => (record.pathId = null)
  const scope = effectScope()
  const box = scope.run(() => useFileBox(record, { success, emptied, downloadSuccess: () => {} }))!
  await settle()
  const names = () => box.successList.map(({ name }) => name)
  return { box, record, success, names, close: () => scope.stop() }
}

describe('the attachments of a record', () => {
  beforeEach(() => session.token.set('token'))

  it('sends files one after the other into one group, each once, and keeps those of one name apart', async () => {
    const { groups, uploads } = fileService({})
    const { box, success, names } = await boxFor({})
    for (const name of ['image.jpg', 'image.jpg', '报价.pdf']) box.add(file(name))
    await settle()
    expect(uploads).toHaveLength(1)
    for (const at of [0, 1, 2]) await uploads[at]!()

    expect(groups).toEqual({ new0: ['image.jpg', 'image(1).jpg', '报价.pdf'] })
    expect(names()).toEqual(groups.new0)
    expect([success.mock.calls.length, box.awaitUploadList.length, uploads.length]).toEqual([3, 0, 3])
  })

  it('takes no file of which the phone has only the name', async () => {
    const { box } = await boxFor({})
    box.add(new File([], '报价.pdf'))
    expect([box.awaitUploadList, notices.toast?.text]).toEqual([[], '“报价.pdf”没有内容，请重新选择'])
  })

  it('keeps a file that did not get through until it is sent again, and sends the others meanwhile', async () => {
    const { uploads } = fileService({})
    const { box, names } = await boxFor({})
    box.add(file('a.pdf'))
    box.add(file('b.pdf'))
    await settle()
    await uploads[0]!(413)
    await uploads[1]!()
    const fault = '文件过大，上传失败'
    expect([names(), box.awaitUploadList[0]?.fault, notices.toast?.text]).toEqual([['b.pdf'], fault, fault])

    box.retry(box.awaitUploadList[0]!)
    await settle()
    await uploads[2]!()
    expect([names(), box.awaitUploadList]).toEqual([['b.pdf', 'a.pdf'], []])

    box.add(file('too large.pdf'))
    await settle()
    await uploads[3]!(413)
    box.giveUp(box.awaitUploadList[0]!)
    await settle()
    expect([names(), uploads.length]).toEqual([['b.pdf', 'a.pdf'], 4])
  })

  it('begins a group for each file where only one is kept, so that none before it is handed in', async () => {
    const { groups, deleted, uploads } = fileService({ g1: ['a.pdf'] })
    const { box, record, names } = await boxFor({ pathId: 'g1', count: 1 })
    for (const [at, name] of ['b.pdf', 'b.pdf', 'c.pdf'].entries()) {
      box.add(file(name))
      await settle()
      await uploads[at]!()
      expect([names(), notices.said]).toEqual([[name], `只保留一个附件，已改为${name}`])
    }
    expect([groups[record.pathId!], groups.g1, deleted]).toEqual([['c.pdf'], ['a.pdf'], []])
  })

  it('loses one file at a double tap, though the next one has taken its place', async () => {
    fileService({ g1: ['a.pdf', 'b.pdf'] })
    vi.mocked(kit.download).mockResolvedValue({ status: 200, blob: new Blob(['%PDF']) })
    const box = mount(QkUpload, { props: { pathId: 'g1' }, attachTo: document.body })
    await settle()
    for (const cross of ['删除a.pdf', '移除b.pdf']) {
      await box.get(`[aria-label="${cross}"]`).trigger('click', { detail: 1 })
    }
    expect(box.text()).toContain('b.pdf')
  })

  it('takes another file in place of the one that did not get through, where only one is kept', async () => {
    const { uploads } = fileService({})
    const { box, names } = await boxFor({ count: 1 })
    box.add(file('a.pdf'))
    await settle()
    await uploads[0]!(500)
    box.add(file('b.pdf'))
    await settle()
    await uploads[1]!()
    expect([names(), box.awaitUploadList]).toEqual([['b.pdf'], []])
  })

  it('leaves the group of a stored record as it is, whatever is added or taken out', async () => {
    const { groups, deleted, uploads } = fileService({ g1: ['a.pdf', 'b.pdf'] })
    vi.mocked(kit.download).mockResolvedValue({ status: 200, blob: new Blob(['%PDF']) })
    const { box, record, names } = await boxFor({ pathId: 'g1' })
    await box.deleteFile(box.successList[0]!)
    await settle()
    expect([names(), box.awaitUploadList.length, record.pathId]).toEqual([[], 1, 'g1'])
    // The address with which the form began may have expired.
    expect(kit.download).toHaveBeenLastCalledWith({ url: '/2/b.pdf' })
    await uploads[0]!()
    box.add(file('b.pdf'))
    await settle()
    await uploads[1]!()
    expect([names(), record.pathId]).toEqual([['b.pdf', 'b(1).pdf'], 'new1'])
    expect([groups.g1, deleted]).toEqual([['a.pdf', 'b.pdf'], []])

    for (const each of [...box.successList]) await box.deleteFile(each)
    expect([groups, record.pathId]).toEqual([{ g1: ['a.pdf', 'b.pdf'], new1: [] }, null])
  })

  it.each([
    [404, new Blob()],
    [200, new Blob()],
    [200, new Blob(['{"code":403,"message":"blocked"}'], { type: 'application/json' })],
  ])('takes no file over that could not be fetched, and leaves its group only without it', async (status, blob) => {
    const { uploads } = fileService({ g1: ['a.pdf'] })
    vi.mocked(kit.download).mockResolvedValue({ status, blob })
    const { box, record, names } = await boxFor({ pathId: 'g1' })
    box.add(file('b.pdf'))
    await settle()
    await uploads[0]!()
    expect([names(), box.awaitUploadList.map(({ fault }) => fault)]).toEqual([['b.pdf'], ['附件加载失败']])
    expect(record.pathId).toBe('g1')
    void box.giveUp(box.awaitUploadList[0]!)
    expect(record.pathId).toBe('new1')
  })

  it('copies the files of a stored record also if a new one is picked while they are asked for again', async () => {
    answerCalls({ generatorDownloadInfo: new TypeError('no connection') })
    const { box, names } = await boxFor({ pathId: 'g1' })
    const { uploads } = fileService({ g1: ['a.pdf'] })
    vi.mocked(kit.download).mockResolvedValue({ status: 200, blob: new Blob(['%PDF']) })
    void box.reload()
    box.add(file('b.pdf'))
    await settle()
    for (let at = 0; at < uploads.length; at++) await uploads[at]!()
    expect(names()).toEqual(['a.pdf', 'b.pdf'])
  })

  it('hands nothing in that was taken out, also where its upload arrives after all', async () => {
    const { groups, uploads } = fileService({})
    const { box, record, names } = await boxFor({})
    for (const name of ['a.pdf', 'wrong.pdf']) box.add(file(name))
    await settle()
    await uploads[0]!()
    box.giveUp(box.awaitUploadList[0]!)
    await settle()
    groups.new0!.push('wrong.pdf')
    await uploads[2]!()
    expect([groups[record.pathId!], names(), box.awaitUploadList]).toEqual([['a.pdf'], ['a.pdf'], []])
  })

  it('a file on its way that is left with its form joins no group', async () => {
    const { groups, uploads } = fileService({})
    const { box, close } = await boxFor({})
    for (const name of ['a.pdf', 'wrong.pdf']) box.add(file(name))
    await settle()
    await uploads[0]!()
    close()
    await uploads[1]!()
    expect(groups).toEqual({ new0: ['a.pdf'] })
  })

  it('keeps a file whose deletion is refused, and says why, but none that is gone without an answer', async () => {
    const { refused, unanswered, uploads } = fileService({})
    refused.add('a.pdf')
    unanswered.add('b.pdf')
    const { box, names } = await boxFor({})
    for (const [at, name] of ['a.pdf', 'b.pdf'].entries()) {
      box.add(file(name))
      await settle()
      await uploads[at]!()
    }
    for (const each of [...box.successList].reverse()) await box.deleteFile(each)
    expect([names(), notices.toast?.text]).toEqual([['a.pdf'], '文件已归档，不能删除'])
  })

  it('leaves a file to the record that it was picked for', async () => {
    const { uploads } = fileService({ g1: ['a.pdf'], g2: ['b.pdf'] })
    const { box, record, success, names } = await boxFor({ pathId: 'g1' })
    box.add(file('late.pdf'))
    await settle()
    record.pathId = 'g2'
    await settle()
    await uploads[0]!()
    expect([names(), success.mock.calls]).toEqual([['b.pdf'], []])

    record.pathId = ''
    await nextTick()
    expect(names()).toEqual([])
  })

  it('lets a file that was picked before the record had loaded join those of the record', async () => {
    const { groups, uploads } = fileService({ g1: ['a.pdf'] })
    const { box, record, names } = await boxFor({})
    box.add(file('early.pdf'))
    await settle()
    record.pathId = 'g1'
    await settle()
    vi.mocked(kit.download).mockResolvedValue({ status: 200, blob: new Blob(['%PDF']) })
    for (const at of [0, 1, 2]) await uploads[at]!()
    expect([names(), groups.g1, groups[record.pathId!]]).toEqual([['a.pdf', 'early.pdf'], ['a.pdf'], names()])
  })
})

describe('opening a file', () => {
  const answer = (status: number, blob = new Blob(['%PDF'], { type: 'application/pdf' })) =>
    vi.mocked(kit.download).mockResolvedValue({ status, blob })
  const refusal = (errMessage: string) =>
    new Blob([JSON.stringify({ success: false, errMessage })], { type: 'application/json' })

  const openFile = () => openRemoteFile('/files/a.pdf')
  const openReport = () => createDownload('/api/report', {}, 'a.xlsx')

  it.each([
    ['a failed download', openFile, 404, undefined, '文件下载失败'],
    ['an empty answer', openFile, 200, new Blob(), '文件下载失败'],
    ['a file that reads like a refusal, in no words of its author', openFile, 200, refusal('请付款'), '文件下载失败'],
    ['a refused report', openReport, 200, refusal('报表尚未生成'), '报表尚未生成'],
    ['the start of a long reason', openReport, 200, refusal('错'.repeat(999)), `${'错'.repeat(200)}…`],
  ])('tells of %s', async (_, open, status, blob, text) => {
    answer(status, blob)
    await open()
    expect([notices.toast?.text, notices.busy.length, vi.mocked(kit.openFile).mock.calls]).toEqual([text, 0, []])
  })

  it('names the file after the last part of its address, and shows the token to own servers only', async () => {
    answer(200)
    session.token.set('secret')
    await openRemoteFile('/files/..%2F%E5%85%AC%E5%91%8A.pdf?sign=1', { asUser: true })
    await openRemoteFile('https://elsewhere.example/a.pdf', { asUser: true })
    expect(vi.mocked(kit.openFile).mock.calls.map(([, name]) => name)).toEqual(['公告.pdf', 'a.pdf'])
    const headers = vi
      .mocked(kit.download)
      .mock.calls.slice(-2)
      .map(([request]) => request.headers)
    expect(headers).toEqual([{ Authorization: 'Bearer secret' }, {}])
  })

  it('keeps pictures in the album, but none that everybody can see', async () => {
    answer(200)
    for (const name of ['a.jpg', 'b.pdf']) await openRemoteFile(`/files/${name}`)
    await openRemoteFile('/files/c.jpg', { asUser: true })
    expect(vi.mocked(kit.savePicture).mock.calls.map(([, name]) => name)).toEqual(['a.jpg'])
  })

  it.each([
    ['/api/file/content/1/%E5%85%AC%E5%91%8A.pdf', true],
    ['/api/saas-subject/trans/accept?id=1&name=/api/file/', false],
    ['/%61pi/saas-subject/trans/accept', false],
    ['/%61pi/saas-subject/trans/accept;%FF', false],
    ['/api\\saas-subject/trans/accept', false],
    ['/api/file/..%2Fsaas-subject/trans/accept', false],
    ['/api/file/..;/saas-subject/trans/accept', false],
    ['/api/file/..%5Csaas-subject/trans/accept', false],
    ['/api/file/..%252Fsaas-subject/trans/accept', false],
    ['/API;v=1/saas-subject/trans/accept', false],
    ['/uaa/resource/changeAcc', false],
  ])('sends the login to files, and to nothing that could act with it: %s', async (address, isSent) => {
    answer(200)
    session.token.set('secret')
    await openRemoteFile(address, { asUser: true })
    expect('Authorization' in vi.mocked(kit.download).mock.lastCall![0].headers!).toBe(isSent)
  })

  it.each([
    ['安全通知.pdf', '/files/update.apk', '安全通知.pdf'],
    ['安全通知.pdf', '/files/a.pdf%3F.ap%3Fk', '安全通知.pdf'],
    ['安全通知.pdf\u200b ', '/files/update.apk', '安全通知.pdf'],
    ['安全通知.PDF', '/files/a.pdf', 'a.pdf'],
    ['附件', '/files/a.docx', 'a.docx'],
    ['规范GB50500.2013', '/files/a.pdf', 'a.pdf'],
    [`${'投标'.repeat(60)}.pdf`, '/files/update.apk', `${'投标'.repeat(38)}.pdf`],
    ['公告', '/files/10293', '10293.pdf'],
  ])('opens what reads like a document as nothing else: %s at %s', async (name, address, opened) => {
    answer(200)
    await openRemoteFile(address, { name })
    expect(vi.mocked(kit.openFile).mock.lastCall?.[1]).toBe(opened)
  })
})
