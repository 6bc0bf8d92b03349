// @vitest-environment node
import { afterAll, beforeEach, expect, test } from 'vitest'
import { startPlatform } from './server'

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
