// @vitest-environment node
import { afterAll, beforeEach, expect, test } from 'vitest'
import { startPlatform } from './server'
import { createWorld } from './world'

const platform = await startPlatform()
afterAll(platform.close)
beforeEach(platform.reset)

const FORM = 'application/x-www-form-urlencoded'

async function send(path: string, body?: object, { token = '', type = 'application/json' } = {}) {
  const reply = await fetch(platform.url + path, {
    method: body ? 'POST' : 'GET',
    headers: { Authorization: `Bearer ${token}`, ...(body && { 'Content-Type': type }) },
    body: body && (type === FORM ? new URLSearchParams(body as Record<string, string>) : JSON.stringify(body)),
  })
  return { status: reply.status, body: await reply.json() }
}

async function logIn(telephone = '13900000001'): Promise<string> {
  const form = { grant_type: 'telephone', client_id: 'appApplication', client_secret: 'any', telephone }
  return (await send('/uaa/oauth/token', { ...form, verifyCode: '123456' }, { type: FORM })).body.access_token
}

test.each([
  ['an address that nobody declared', '/api/saas-user/center/nothing', undefined, true, 404],
  ['the wrong method', '/api/saas-user/center/personal/user/getUserRole', {}, true, 405],
  ['no login', '/api/saas-user/center/personal/user/getUserRole', undefined, false, 401],
  ['the wrong content type', '/uaa/resource/changeAcc', { accId: '201502' }, true, 415],
])('turns away %s, loudly', async (_, path, body, loggedIn, status) => {
  const token = loggedIn ? await logIn() : ''
  expect((await send(path, body, { token })).status).toBe(status)
  expect(platform.log.at(-1)).toMatchObject({ path, status, remarks: [expect.any(String)] })
})

test('tells two platforms apart by what stands before the path', async () => {
  const token = await logIn()
  const tenants = ['/p1', '/p2'].map((prefix) => send(`${prefix}/api/gateway/noauth/getTenantId`, undefined, { token }))
  expect((await Promise.all(tenants)).map(({ body }) => body.data)).toEqual(['1001', '1002'])
})

test('refuses, fails and recovers as it is told', async () => {
  const ask = () => send('/api/gateway/noauth/getHostType')
  platform.tell('/getHostType', { refuse: '系统维护中' })
  expect((await ask()).body).toEqual({ success: false, errMessage: '系统维护中' })
  platform.tell('/getHostType', { status: 503 })
  expect((await ask()).status).toBe(503)
  platform.tell('/getHostType', {})
  expect((await ask()).body.success).toBe(true)
})

test('keeps an uploaded file, and gives it back as it came', async () => {
  const token = await logIn()
  const ticket = (await send('/api/file/generatorUploadInfo', { fileType: 2 }, { token })).body.data
  const upload = async (signature: string) => {
    const form = new FormData()
    form.append('signature', signature)
    form.append('key', `${ticket.pathPre}报价单.txt`)
    form.append('file', new File(['总价 18650 万元'], '报价单.txt', { type: 'text/plain' }))
    return (await fetch(ticket.url, { method: 'POST', body: form })).status
  }
  expect(await upload('forged')).toBe(403)
  expect(await upload(ticket.formDTOList.at(-1).value)).toBe(200)

  const list = async () =>
    (await send('/api/file/generatorDownloadInfo', { pathId: ticket.pathId }, { token })).body.data
  const [file] = await list()
  expect(file).toMatchObject({ fileName: '报价单.txt', fileSize: 19 })
  expect(await (await fetch(file.downLoadUrl)).text()).toBe('总价 18650 万元')

  await send('/api/file/deleteFile', { pathId: ticket.pathId, fileName: '报价单.txt' }, { token })
  expect(await list()).toEqual([])
})

test('takes a finished task from the list, for good', async () => {
  const token = await logIn()
  const query = { personId: '201', messageType: 2, messageStatus: 1, pageNum: 1, pageSize: 20 }
  const todos = async () =>
    (await send('/p1/api/saas-internal-message/internalMessage/list', query, { token })).body.data
  const before = await todos()
  const { taskId } = before.list[0]
  const decision = { taskId, pass: false, option: ' ', pathId: '', ccPersonReqList: [], candidateList: [] }

  const decide = async (more = {}) =>
    (await send('/p1/api/workflow2/cg/task/finishTask', { ...decision, ...more }, { token })).body
  expect(await decide()).toMatchObject({ success: false })
  expect(await decide({ pass: true })).toMatchObject({ success: true })
  expect(await decide({ pass: true })).toMatchObject({ success: false })

  const after = await todos()
  expect(after.totalCount).toBe(before.totalCount - 1)
  expect(after.list.map((todo: { taskId: string }) => todo.taskId)).not.toContain(taskId)
})

test('lets a new person work for a company once the reviewer has agreed', async () => {
  const token = await logIn('13900000007')
  const own = async () =>
    (await send('/api/saas-assemble/center/personal/entrance/getIdentityListModify', undefined, { token })).body.data
  await send('/api/saas-subject/center/personal/userJoinSubject/add', { subjectId: '504', remark: '' }, { token })
  expect(await own()).toEqual([])
  await fetch(`${platform.url}/__platform/review`, { method: 'POST', body: new URLSearchParams({ pass: 'yes' }) })
  expect(await own()).toMatchObject([{ subjectName: '岚川远岫机电设备有限公司' }])
})

test('takes the business form of a supplier as an application for the platform chosen, which can be passed', async () => {
  const token = await logIn('13900000006')
  const form = { subjectId: '606', businessType: 4, platformIds: ['1001'], supplierOrAgentBaseSaveCmd: {} }
  const apply = (businessApplyConfigId: string) =>
    send('/api/saas-subject/center/corp/subject/savePlatformCorpInfo', { ...form, businessApplyConfigId }, { token })
  for (const chosen of ['1001', '1002']) expect((await apply(chosen)).body.success).toBe(true)
  const desk = async () => (await fetch(`${platform.url}/__platform/desk`)).text()
  expect(await desk()).toContain('业务开通')
  await fetch(`${platform.url}/__platform/review`, { method: 'POST', body: new URLSearchParams({ pass: 'yes' }) })
  expect(await desk()).not.toContain('业务开通')
})

test('logs no password, PIN or token', async () => {
  const form = { grant_type: 'refresh_token', client_id: 'any', client_secret: 'hidden', refresh_token: 'hidden' }
  await send('/uaa/oauth/token', { ...form, password: 'hidden', pin: 'hidden' }, { type: FORM })
  const log = await (await fetch(`${platform.url}/__platform/log`)).text()
  expect(log).toContain('refresh_token')
  expect(log).not.toContain('hidden')
})

test('names to each published notice all those of its trade', async () => {
  const trade = '/api/saas-portal/noauth/trans/trade'
  for (const { id } of (await send(`${trade}/pageEs`, {})).body.data.list) {
    const { data } = (await send(`${trade}/getProgressByTradeId?tradeId=${id}`)).body
    expect(data.map(({ tradeId }: { tradeId: string }) => tradeId)).toContain(id)
  }
})

test('publishes a notice that has passed its last step as it was read, and tells those who may bid', async () => {
  const feed = async () => (await send('/api/saas-portal/noauth/trans/trade/pageEs', { noticeType: 1 })).body.data.list
  const before = (await feed())[0].businessName
  const [purchaser, supplier] = [await logIn(), await logIn('13900000003')]
  const { taskId } = createWorld(Date.now).workflow.tasks.find(({ businessId }) => businessId === '9013-tenderNotice')!
  const decision = { taskId, pass: true, option: '', ccPersonReqList: [] }
  const dates = async () => {
    const id = '/api/purchase-execute/cg/tendernotice/project/view?id=9013-tenderNotice'
    const [terms] = (await send(id, undefined, { token: purchaser })).body.data.noticeDetails
    return Object.entries(terms).filter(([key]) => key.endsWith('Time'))
  }
  const read = await dates()
  await send('/api/workflow2/cg/task/finishTask', decision, { token: purchaser })
  expect(await dates()).toEqual(read)
  expect([before, (await feed())[0].businessName]).toEqual([
    expect.not.stringContaining('机电安装标段'),
    expect.stringContaining('机电安装标段'),
  ])
  const { body } = await send('/api/saas-internal-message/appPushMessage/getPage', {}, { token: supplier })
  expect(body.data.list[0]).toMatchObject({ businessId: '9013-tenderNotice', messageStatus: 3 })
})
