import { beforeEach, describe, expect, it, vi } from 'vitest'
import deployment from '@deployment'
import { onEvent, openScreen, openScreens, phoneShell, relaunch, storage, vault } from '@/kit'
import { notices, question } from '@/kit/notices'
import { startApp } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import {
  askForLogin,
  clearStorageSync,
  endLogin,
  LOGIN_SCREEN,
  session,
  type IdentityEntry,
  type LoginForm,
  type PlatformRecord,
} from '@/session'
import {
  apiChangeAccount,
  changeIdentity,
  changePlatform,
  getEntranceGetIdentityList,
  getSessingSubjectAuthStatus,
  initLogin,
  keepUser,
  leaveUnsettledSubject,
  loadAwaited,
} from '.'
import { choiseAccount, getAccessToken } from './unread'

/** What the platform answers, by the end of the address. */
let replies: Record<string, unknown>

const form: LoginForm = {
  grant_type: 'password',
  client_id: 'appApplication',
  client_secret: 'client secret',
  username: '13900000001',
  password: 'Secret@2026',
  verifyCode: '8279',
  uuid: 'key',
}
const user = { userId: '201', accId: '201501', accType: 2 }
const passed = { hasDoPersonRealAuth: true, personRealPass: true, corpAuthPass: true }
const OFFLINE = new TypeError('no connection')
const status = (status: number) => new Response('', { status })

const routes = () => openScreens().map(({ route }) => route.split('/').at(-1))
const settled = () => vi.waitFor(() => expect(routes().length).toBeGreaterThan(1))

beforeEach(() => {
  localStorage.clear()
  vault.clear()
  notices.toast = undefined
  replies = {
    token: Response.json({ access_token: 'token', refresh_token: 'renewal' }),
    getHostType: 0,
    userInfo4show: Response.json({ user }),
    getSubjectAuthStatus: passed,
    getUserDetailUserId: status(404),
    getUserRole: [{ trvAppAuth: ',1,2' }, {}, { trvAppAuth: ',2,3' }],
    getTenantId: '1001',
    getDoAuthSubjectBussinessTypebyTenantId: { tenderAuthPass: true },
  }
  answerCalls(replies)
  startApp(LOGIN_SCREEN)
})

describe('a login', () => {
  it('keeps the session without anything to log in with, and leads on', async () => {
    session.changePath.set({})
    storage.set('industryList', ['of the last session'])
    expect(await initLogin(form)).toBe(true)
    await settled()

    expect(storage.keys().sort()).toEqual([
      'qk_change_path',
      'qk_host_type',
      'qk_login_param',
      'qk_subjectAuthStatus',
      'qk_token',
      'qk_user',
      'qk_user_role_array',
      'qk_user_role_data',
    ])
    expect(session.loginParam.get()).toEqual({ username: '13900000001' })
    expect(vault.get()).toBe('Secret@2026')
    expect(session.userRoleArray.get()).toEqual(['1', '2', '3'])
  })

  it('asks again for what belongs to the person and got no answer', async () => {
    replies.getUserRole = OFFLINE
    await initLogin(form)
    await settled()
    expect(session.awaited.get()).toEqual(['rights'])
    replies.getUserRole = [{ trvAppAuth: ',1' }]
    loadAwaited()
    await vi.waitFor(() => expect([session.userRoleArray.get(), session.awaited.get()]).toEqual([['1'], undefined]))
  })

  it('can be renewed without its person, but not after they have logged out', async () => {
    await initLogin(form)
    await settled()
    const sent = answerCalls({ token: Response.json({ access_token: 'newer' }) })
    await getAccessToken()
    expect(sent[0]!.data).toMatchObject({ grant_type: 'refresh_token', refresh_token: 'renewal' })
    expect(session.token.get()).toBe('newer')

    answerCalls({ token: Response.json({ access_token: 'late' }) })
    const late = getAccessToken()
    clearStorageSync()
    await expect(late).rejects.toThrow('登录失效')
    expect(session.token.get()).toBeUndefined()
  })

  it.each([
    ['last company', choiseAccount],
    ['certification', getSessingSubjectAuthStatus],
  ])('keeps the %s only of the person who is still logged in', async (_, load) => {
    answerCalls({ ...replies, getIdentityListModify: [{ accountId: '201501', subjectType: 2 }] })
    session.token.set('mine')
    const late = load()
    session.token.set('of somebody else')
    await expect(late).rejects.toThrow('登录已变更')
    expect(storage.keys()).toEqual(['qk_token'])
  })

  it('keeps no password where a text message has let the person in', async () => {
    expect(await initLogin({ ...form, grant_type: 'telephone', password: '123456' })).toBe(true)
    expect(vault.get()).toBeFalsy()
    await settled()
  })

  it.each([
    [
      'a wrong password',
      { token: Response.json({ errCode: '0000999', errMessage: '账号或密码错误' }) },
      '账号密码错误',
    ],
    [
      'a wrong captcha',
      { token: Response.json({ errCode: '0000101', errMessage: '图形验证码错误' }) },
      '图形验证码错误',
    ],
    ['no connection', { token: OFFLINE }, '请求异常'],
  ])('with %s says so and leaves no session behind', async (_, answers, text) => {
    Object.assign(replies, answers)
    expect(await initLogin(form)).toBe(false)
    expect(notices.toast?.text).toBe(text)
    expect(storage.keys()).toEqual([])
    expect(vault.get()).toBeUndefined()
  })

  it('whose session does not begin leaves nothing behind, and can be tried again without another captcha', async () => {
    const sent = answerCalls(replies)
    const asked = (text: string) => vi.waitFor(() => expect(question.value?.asked.text).toBe(text))
    replies.userInfo4show = Response.json({ error_description: 'Invalid access token: abc' }, { status: 401 })
    const login = initLogin(form)
    await asked('未能读取用户信息')

    Object.assign(replies, { userInfo4show: Response.json({ user }), getHostType: status(502) })
    question.value!.answer(true)
    await asked('服务器异常，error code:502')
    expect([storage.keys(), vault.get()]).toEqual([[], undefined])

    replies.getHostType = { list: [] }
    question.value!.answer(true)
    await asked('未能识别服务平台，请稍后重试')

    replies.getHostType = '0'
    const full = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
      throw new DOMException('full', 'QuotaExceededError')
    })
    question.value!.answer(true)
    await asked('手机存储空间不足，请清理后重试')
    expect(storage.keys()).toEqual([])
    full.mockRestore()

    question.value!.answer(true)
    expect(await login).toBe(true)
    expect(sent.filter(({ path }) => path.endsWith('/token'))).toHaveLength(1)
    await settled()
  })

  it.each<[string, Record<string, unknown>, string]>([
    ['nothing is known of the person yet', { getSubjectAuthStatus: null }, 'certification-choise'],
    [
      'the certification waits for its review',
      {
        getSubjectAuthStatus: { hasDoPersonRealAuth: true, hasDoHumanAuth: true },
        getUserById: { authStatus: 1 },
      },
      'subject-manage login',
    ],
    [
      'the certification was refused',
      { getSubjectAuthStatus: { hasDoPersonRealAuth: true }, getUserById: { authStatus: -1 } },
      'certification-result',
    ],
    ['there is no subject', { getSubjectAuthStatus: { ...passed, corpAuthPass: false } }, 'authentication-into'],
    ['all is there', {}, 'subject-manage login'],
  ])('leads on when %s', async (_, answers, screen) => {
    Object.assign(replies, answers)
    await initLogin(form)
    await settled()
    const { route, query } = openScreens().at(-1)!
    expect(`${route.split('/').at(-1)} ${query.type ?? ''}`.trim()).toBe(screen)
  })

  it('puts regulators on the default platform at once', async () => {
    replies.userInfo4show = Response.json({ user: { ...user, accType: '7' } })
    replies.getSubjectAuthStatus = {}
    await initLogin(form)
    await vi.waitFor(() => expect(routes()).toEqual(['index']))
    expect([session.identity.get(), session.tenantId.get()]).toEqual(['purchaseSystem', '1001'])
  })

  it('that gets stuck afterwards can be tried again or given up', async () => {
    replies.getSubjectAuthStatus = { success: false, errMessage: '服务繁忙' }
    expect(await initLogin(form)).toBe(true)
    await vi.waitFor(() => expect(question.value?.asked.text).toBe('服务繁忙'))

    replies.getSubjectAuthStatus = status(503)
    question.value!.answer(true)
    await vi.waitFor(() => expect(question.value?.asked.text).toBe('服务器异常，error code:503'))

    question.value!.answer(false)
    await vi.waitFor(() => expect(storage.keys()).toEqual([]))
  })
})

describe('a login after one that has lapsed', () => {
  const company = { accountId: '201502', subjectId: '502', subjectName: '乙公司', subjectType: 2 }
  let sent: ReturnType<typeof answerCalls>

  beforeEach(() => {
    sent = answerCalls(Object.assign(replies, { changeAcc: null }))
    relaunch('/list')
    openScreen('/decision')
    openScreen(LOGIN_SCREEN)
    // A link from outside had begun it, which tells no phone number.
    session.loginParam.set({})
    session.lastUser.set(user.userId)
    session.identityData.set(company)
    session.baseUrl.set('/p1')
    session.identity.set('supplierSystem')
  })

  it('leads the same person back to their screen, and tells the server for whom they work', async () => {
    expect(await initLogin(form)).toBe(true)
    await vi.waitFor(() => expect(routes()).toEqual(['list', 'decision']))
    expect(sent.find(({ path }) => path.endsWith('changeAcc'))?.data).toEqual({ accId: '201502' })
    expect([session.identityData.get(), session.baseUrl.get(), session.identity.get()]).toEqual([
      company,
      '/p1',
      'supplierSystem',
    ])
  })

  it('leads to the choice of a company when the server no longer grants the one before', async () => {
    replies.changeAcc = { success: false, errMessage: '该账户已停用' }
    await initLogin(form)
    await vi.waitFor(() => expect(routes()).toEqual(['login', 'subject-manage']))
    expect([notices.toast?.text, session.identity.get(), session.identityData.get()]).toEqual([
      '该账户已停用',
      undefined,
      undefined,
    ])
  })

  it('leads to the choice of a platform once the one before has refused a renewed login at once', async () => {
    await initLogin(form)
    await vi.waitFor(() => expect(routes()).toEqual(['list', 'decision']))
    endLogin()
    await initLogin(form)
    await vi.waitFor(() => expect(routes().at(-1)).toBe('subject-manage'))
    expect(session.baseUrl.get()).toBeUndefined()
  })

  it('begins only when the server works for the same company, so that no start comes between', async () => {
    replies.changeAcc = () => new Promise(() => {})
    void initLogin(form)
    await vi.waitFor(() => expect(sent.at(-1)?.path).toMatch(/changeAcc$/))
    expect([session.token.get(), session.identityData.get()]).toEqual([undefined, company])
  })

  it('that does not succeed leaves everything waiting', async () => {
    replies.changeAcc = OFFLINE
    const login = initLogin(form)
    await vi.waitFor(() => question.value!.answer(false))
    expect(await login).toBe(false)
    expect([routes().length, session.token.get(), session.identity.get()]).toEqual([3, undefined, 'supplierSystem'])
  })

  it('leads back to the form of somebody who has no company yet', async () => {
    for (const place of [session.identityData, session.baseUrl, session.identity]) place.remove()
    relaunch(LOGIN_SCREEN)
    openScreen('/company')
    askForLogin()
    await initLogin(form)
    await vi.waitFor(() => expect(routes()).toEqual(['login', 'company']))
  })

  it('lets anybody else start over', async () => {
    replies.userInfo4show = Response.json({ user: { ...user, userId: '202' } })
    await initLogin(form)
    await vi.waitFor(() => expect(routes()).toEqual(['login', 'subject-manage']))
    expect([session.identityData.get(), session.baseUrl.get()]).toEqual([undefined, undefined])
  })
})

describe('another subject', () => {
  const company: IdentityEntry = { accountId: '9', subjectId: '502', subjectName: '乙公司', subjectType: 2 }
  const before = { qk_identity_data: '甲公司', qk_identity: 'supplierSystem', qk_service: '平台', qk_baseUrl: '/p1' }

  beforeEach(() => {
    session.token.set('token')
    for (const [key, value] of Object.entries(before)) storage.set(key, value)
  })

  it('is found with the last account of its own kind', async () => {
    const accountList = [1, 2, 2].map((accountType, index) => ({ accountType, accountId: `a${index}` }))
    replies.getIdentityListModify = [
      { ...company, subjectType: '2', accountList },
      { subjectId: '3', subjectType: 3 },
      { subjectId: '1', subjectType: 1 },
    ]
    expect((await getEntranceGetIdentityList()).map(({ accountId }) => accountId)).toEqual(['a2', ''])
  })

  it('takes the place of the present one, and a platform has to be chosen', async () => {
    await apiChangeAccount(company, { origin: 'login' })
    await settled()
    expect(openScreens().at(-1)).toMatchObject({ query: { type: 'login' } })
    expect(session.identityData.get()).toEqual(company)
    expect(['qk_identity', 'qk_service', 'qk_baseUrl'].filter((key) => storage.keys().includes(key))).toEqual([])
  })

  it('has rights and messages of its own, however late the rights of the one before come', async () => {
    const sent = answerCalls(replies)
    phoneShell.pushId = async () => 'push-42'
    let comeLate!: (roles: unknown) => void
    replies.getUserRole = () => new Promise((resolve) => (comeLate = resolve))
    keepUser(user)
    replies.getUserRole = [{ trvAppAuth: ',3' }]
    replies.userInfo4show = Response.json({ user: { ...user, accId: company.accountId } })
    await apiChangeAccount(company)
    await vi.waitFor(() => expect(session.userRoleArray.get()).toEqual(['3']))
    comeLate([{ trvAppAuth: ',1' }])
    await new Promise((resolve) => setTimeout(resolve, 20))
    expect(session.userRoleArray.get()).toEqual(['3'])
    expect(sent.filter(({ path }) => path.endsWith('/bindDeviceId'))).toHaveLength(2)
    delete phoneShell.pushId
  })

  it('that has no role yet is told so', async () => {
    replies.getDoAuthSubjectBussinessTypebyTenantId = null
    await apiChangeAccount(company)
    await settled()
    expect(routes().at(-1)).toBe('platform-into')
  })

  it('is there also where only answers were lost', async () => {
    const answers = [OFFLINE, { success: true, user: { accId: company.accountId } }]
    Object.assign(replies, { changeAcc: OFFLINE, userInfo4show: () => answers.shift() })
    await apiChangeAccount(company)
    await settled()
    expect(session.identityData.get()).toEqual(company)
  })

  it('is chosen again where nobody can tell whom the server lets the user act for', async () => {
    session.user.set(user)
    replies.userInfo4show = OFFLINE
    await expect(apiChangeAccount(company)).rejects.toThrow('请求异常')
    expect(storage.keys()).toEqual(['qk_token', 'qk_user'])
    expect(session.user.get()).toEqual({ userId: user.userId, accId: '', accType: 0 })

    replies.userInfo4show = Response.json({ user })
    await apiChangeAccount(company)
    expect([session.identityData.get(), session.user.get()]).toEqual([company, user])
  })

  it('is chosen again after a start that came before the answer', async () => {
    replies.changeAcc = () => new Promise(() => {})
    void apiChangeAccount(company)
    leaveUnsettledSubject()
    expect(storage.keys()).toEqual(['qk_token'])
  })

  it('leaves the choice of a login alone that has begun meanwhile', async () => {
    replies.userInfo4show = () => {
      queueMicrotask(() => session.token.set('of another tab'))
      return Response.json({ user })
    }
    await expect(apiChangeAccount(company)).rejects.toThrow('登录已变更')
    expect(storage.get('qk_identity_data')).toBe('甲公司')
  })

  it.each([
    ['该账户已停用', { changeAcc: { success: false, errMessage: '该账户已停用' }, userInfo4show: OFFLINE }],
    ['请求异常', { changeAcc: OFFLINE }],
  ])('that the server does not grant (%s) changes nothing', async (reason, answers) => {
    Object.assign(replies, answers)
    await expect(apiChangeAccount(company)).rejects.toThrow(reason)
    expect(Object.fromEntries(Object.keys(before).map((key) => [key, storage.get(key)]))).toEqual(before)
  })
})

describe('another platform', () => {
  const platform = { platformId: '1002', platformName: '乙平台', domainName: 'localhost/p2' } as PlatformRecord

  beforeEach(() => {
    session.token.set('token')
    session.loginParam.set({ username: '13900000001' })
    changeIdentity('supplierSystem')
    session.tenantId.set('1001')
  })

  it('is known to its caller before the rest of the app hears of it', async () => {
    const told: string[] = []
    const end = onEvent('platformChange', () => told.push(`everybody ${session.tenantId.get()}`))
    replies.getTenantId = '1002'
    await changePlatform(platform, () => {
      told.push(`caller ${session.tenantId.get()}`)
      session.identity.set('purchaseSystem')
    })
    end()
    expect(told).toEqual(['caller 1002', 'everybody 1002'])
    expect(session.baseUrl.get()).toBe('http://localhost/p2')
    expect(session.changePath.get()).toMatchObject({ 13900000001: { platformId: '1002' } })
  })

  it('without a host of its own is not asked for at the one before', async () => {
    session.baseUrl.set('/p1')
    await changePlatform({ platformId: '1003', platformName: '丙平台' })
    expect(session.baseUrl.get()).toBe(deployment.requestUrl)
  })

  it('has to be chosen an identity for, whatever the person was on the one before', async () => {
    await changePlatform(platform)
    expect(session.identity.get()).toBeUndefined()
  })

  it.each([
    ['refuses', { getTenantId: { success: false, errMessage: '平台已停用' } }],
    ['answers no id', { getTenantId: { list: [] } }],
    ['does not answer', { getTenantId: OFFLINE }],
    ['does not tell its host type', { getHostType: OFFLINE }],
  ])('that %s leaves everything as it was', async (_, answers) => {
    Object.assign(replies, answers)
    const before = { ...localStorage }
    const next = vi.fn()
    await expect(changePlatform(platform, next)).rejects.toThrow()
    expect(next).not.toHaveBeenCalled()
    expect({ ...localStorage }).toEqual(before)
  })
})
