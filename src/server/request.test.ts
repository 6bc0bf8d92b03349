import { flushPromises } from '@vue/test-utils'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { LoginNeeded, NoReply, openScreen, openScreens, Refused } from '@/kit'
import { notices, question } from '@/kit/notices'
import { startApp } from '@/kit/app.testing'
import { hasLapsed, session } from '@/session'
import { readJson } from '@/values'
import { accepted, ifAccepted } from './accepted'
import { caServerApi } from './api/caServerApi'
import { authorization, request, type RequestOptions } from './request'

const EMPTY = { success: true, data: { list: [] } }

/** What the server answers next, and what it was asked. */
const server = vi.fn<(url: string, init: RequestInit) => Promise<Response>>()
const answers = (status: number, body?: unknown) => async () =>
  new Response(body === undefined ? null : JSON.stringify(body), { status })

const asked = () => server.mock.calls.map(([url]) => url)
const headers = () => server.mock.lastCall![1].headers as Record<string, string>
const call = (options?: RequestOptions) => request('GET', '/cg/a', {}, options)

beforeEach(() => {
  localStorage.clear()
  vi.stubGlobal('fetch', server.mockReset().mockImplementation(answers(200, { success: true })))
  startApp('/home')
  session.token.set('mine')
  notices.toast = undefined
})

describe('the address', () => {
  it.each<[string, RequestOptions]>([
    ['https://chosen.example/api/cg/a', {}],
    ['https://center.example/api/saas-user/cg/a', { baseUrl: 'https://center.example/', secondPath: 'saas-user' }],
    ['/api/cg/a', { baseUrl: '/' }],
    ['//host.example/cert/cg/a', { baseUrl: 'host.example', notApi: true, secondPath: 'cert' }],
  ])('is %s', async (address, options) => {
    session.baseUrl.set('https://chosen.example')
    await call(options)
    expect(asked()).toEqual([address])
  })
})

describe('without a login', () => {
  beforeEach(() => session.token.remove())

  it('a call that needs one is not sent and answers an empty page', async () => {
    expect(await call()).toEqual(EMPTY)
    expect(server).not.toHaveBeenCalled()
  })

  it('an open call is sent', async () => {
    await call({ notToken: true })
    expect(server).toHaveBeenCalledOnce()
  })
})

describe('the token', () => {
  it('goes to the own servers and the chosen platform only', () => {
    session.baseUrl.set('https://chosen.example')
    expect(authorization('https://chosen.example/api')).toEqual({ Authorization: 'Bearer mine' })
    expect(authorization('/api')).toEqual({ Authorization: 'Bearer mine' })
    expect(authorization('https://chosen.example.evil.example/api')).toEqual({})
    expect(authorization('http://chosen.example/api')).toEqual({})
  })

  it('stays away from calls that need no login', async () => {
    await call()
    expect(headers()).toHaveProperty('Authorization')
    await call({ notToken: true })
    expect(headers()).not.toHaveProperty('Authorization')
  })
})

describe('a failure is told in words', () => {
  const described = { error: 'invalid_grant', error_description: '账号已锁定' }
  it.each([
    [400, described, '账号已锁定'],
    [400, { error_description: '账号已锁定' }, '服务器异常，error code:400'],
    [401, {}, '登录失效'],
    [403, {}, '请求接口无权限'],
    [404, {}, '服务器异常，error code:404'],
    [502, described, '服务器异常，error code:502'],
  ])('for status %i with %j', async (status, body, text) => {
    server.mockImplementation(answers(status, body))
    await expect(call()).rejects.toThrow(new Error(text))
  })

  it.each([
    ['nothing answers', () => Promise.reject(new TypeError('offline'))],
    ['the answer is empty', answers(200)],
    ['a gateway answers with a page of its own', async () => new Response('<html>')],
  ])('when %s', async (_, answer) => {
    server.mockImplementation(answer)
    await expect(call()).rejects.toStrictEqual(new NoReply())
  })

  it('and a status that tells nothing gives an empty reply', async () => {
    server.mockImplementation(answers(204))
    expect(await call()).toEqual({})
  })
})

it('a login on another phone is told, and the answer kept', async () => {
  server.mockImplementation(answers(200, { code: 1016, success: false, data: 7 }))
  const msg = '您的账号已在其他设备登录，请检查'
  expect(await call()).toEqual({ code: 1016, success: false, data: 7, msg })
  expect(notices.toast?.text).toBe(msg)
})

describe('what was not accepted', () => {
  it.each([
    ['without its data', answers(200, { success: null, data: null }), new NoReply('请求失败，请稍后重试')],
    [
      'with a reason',
      answers(200, { success: false, errMessage: '该标段已截止报名' }),
      new Refused('该标段已截止报名'),
    ],
    [
      'with a trace',
      answers(200, { success: false, errMessage: 'at '.repeat(999) }),
      new Refused(`${'at '.repeat(67).slice(0, 200)}…`),
    ],
  ])('is told of a reply %s', async (_, answer, failure) => {
    server.mockImplementation(answer)
    await expect(accepted(call())).rejects.toStrictEqual(failure)
  })

  it('is cut also where the certificate server gives the reason by another name', async () => {
    server.mockImplementation(answers(200, { code: 1, msg: 'at '.repeat(999) }))
    await expect(accepted(caServerApi.caApiCert())).rejects.toThrow(/^.{200}…$/)
  })

  it('counts as nothing there, but not if the account is in use elsewhere', async () => {
    server.mockImplementationOnce(answers(200, { success: false, errMessage: '尚未开标' }))
    expect(await ifAccepted(call())).toBeUndefined()
    server.mockImplementationOnce(answers(200, { code: 1016, success: false, data: null }))
    await expect(call()).rejects.toThrow('您的账号已在其他设备登录，请检查')
  })
})

it.each(['__v_isVNode', String.raw`_\u005f\u0076_isVNode`])(
  'no record is drawn as a part of the screen: %s',
  async (mark) => {
    const record = `{"name":{"${mark}":true,"type":"script"}}`
    server.mockImplementation(async () => new Response(`{"success":true,"data":${record}}`))
    for (const read of [(await call()).data, readJson(record)]) expect(read).toEqual({ name: { type: 'script' } })
  },
)

it('a file comes as bytes, a refusal in its place as a reply', async () => {
  server.mockImplementation(async () => new Response('PK'))
  expect(await call({ responseType: 'arraybuffer' })).toBeInstanceOf(ArrayBuffer)
  const refusal = { success: false, errMessage: '没有数据' }
  server.mockImplementation(async () => Response.json(refusal))
  expect(await call({ responseType: 'arraybuffer' })).toEqual(refusal)
})

describe('a lapsed login', () => {
  const routes = () => openScreens().map(({ route }) => route)
  const LOGIN = 'packages_info/pages/user-login/login'
  const TODOS = 'packages_main/pages/tabbar/dealt'
  const RECORD = 'packages_project/pages/project-worker'

  beforeEach(() => {
    session.loginParam.set({ username: '13900000001' })
    session.identity.set('purchaseSystem')
    server.mockImplementation(answers(401))
    startApp(`/${TODOS}`)
  })

  it('is ended once, however many calls meet it, and what was chosen waits', async () => {
    await Promise.all([1, 2, 3].map(() => expect(call()).rejects.toThrow(LoginNeeded)))
    expect(routes()).toEqual([TODOS, LOGIN])
    expect(notices.toast?.text).toBe('登录失效，请重新登录')
    expect([session.token.get(), session.identity.get()]).toEqual([undefined, 'purchaseSystem'])
  })

  it('never ends the login that followed it', async () => {
    const late = expect(call()).rejects.toThrow(LoginNeeded)
    session.token.set('newer')
    await late
    expect(session.token.get()).toBe('newer')
    expect(routes()).toEqual([TODOS])
  })

  it('fails on a record, where every tap offers a new one', async () => {
    openScreen(`/${RECORD}`)
    for (const answer of [false, true]) {
      await expect(call()).rejects.toThrow('登录失效')
      expect(question.value?.asked.confirm).toBe('确认')
      question.value!.answer(answer)
      await flushPromises()
    }
    expect(server).toHaveBeenCalledOnce()
    await vi.waitFor(() => expect(routes()).toEqual([TODOS, RECORD, LOGIN]))
  })

  it.each([
    ['a tab', TODOS, [LOGIN, undefined]],
    ['a record', RECORD, [RECORD, '您的账号已在其他设备登录，请检查']],
  ])(
    'because the account has logged in elsewhere says so on %s, and can be renewed',
    async (_, screen, [top, text]) => {
      server.mockImplementation(answers(200, { code: 1016, success: false, data: null }))
      openScreen(`/${screen}`)
      await expect(call()).rejects.toThrow(LoginNeeded)
      await call().catch(() => {})
      expect([routes().at(-1), question.value?.asked.text]).toEqual([top, text])
      expect([notices.toast?.text, hasLapsed()]).toEqual(['您的账号已在其他设备登录，请检查', true])
    },
  )

  it('is no matter of a call that needs no login, nor of a server that was not shown it', async () => {
    expect(await call({ notToken: true })).toEqual({})
    expect(await call({ baseUrl: 'https://browsed.example' })).toEqual({})
    expect([routes(), session.token.get()]).toEqual([[TODOS], 'mine'])
  })
})
