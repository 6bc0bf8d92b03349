import { enableAutoUnmount, flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { pressBack, registerPlugin, topScreen, vault } from '@/kit'
import { notices, question } from '@/kit/notices'
import { drawTopScreen, startApp, tap } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { session, type CaCompany } from '@/session'
import { homeOf } from './adapters'
import CaInstall from './pages/ca-install.vue'
import CaLogin from './pages/ca-login.vue'
import CaUse from './pages/ca-use.vue'
import ChangePassword from './pages/QK-TW-CA/ca-manage/ca-change-password.vue'
import ForgetPassword from './pages/QK-TW-CA/ca-manage/ca-forget-password.vue'
import ResetPassword from './pages/QK-TW-CA/ca-manage/ca-reset-password.vue'
import Details from './pages/QK-TW-CA/QKTW-details.vue'
import { caPluginFunction, startPlugin } from './plugin'
import { prove } from './proof'
import type { PluginCalls } from './protocol'
import { initScanCode } from './scan'

enableAutoUnmount(afterEach)

const TYPE = 'SAAS_TIAN_WEI_SINGLE'
const cert = {
  id: '7',
  cert_name: '林知夏',
  cert_code: '4290',
  serial_num: 'S1',
  enc_serial_number: 'E1',
  use_status: '1',
}
const refusal = { success: false, errMessage: '系统维护中' }

/** What the plugin was asked, and what it answers by the name of the operation. */
const plugin = vi.fn<(operation: string, params?: any) => Promise<unknown>>()
let replies: Record<string, unknown>

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  session.token.set('token')
  session.loginParam.set({ username: '13900000001' })
  session.factoryType.set(TYPE)
  session.caData.set({ id: '201', api_token: 'old', phone_num: '13900000001' })
  replies = { getLocalList: { code: 0, data: [{ serialNum: 'S1', subjectDn: 'CN=林' }] } }
  plugin.mockClear()
  plugin.mockImplementation(async (operation) => replies[operation] ?? { code: 0, data: 'done' })
  registerPlugin('QKTWCACertPlugin', { call: plugin })
})

const operations = () => plugin.mock.calls.map(([operation]) => operation)
const done = (sent: { path: string }[]) => sent.map(({ path }) => path.split('/').at(-1))

async function open(screen: Component, query?: object) {
  startApp('/screen', screen, query as Record<string, unknown>)
  const page = await drawTopScreen()
  await vi.advanceTimersByTimeAsync(10)
  return page
}

describe('the vendors’ plugins', () => {
  it.each<[name: string, operation: keyof PluginCalls, reply: unknown, expected: object]>([
    ['a text as well as a record', 'certSign', '{"code":"0","signature":"s"}', { code: 0, signature: 's' }],
    ['a refusal that the person reads as it is', 'certSign', { code: '-1020', message: '已取消' }, { code: -1020 }],
    ['an empty phone', 'getLocalList', { code: 5 }, { code: 0, certList: [] }],
    ['what could not be decrypted', 'certDecrypt', { code: 5 }, { code: 1, source: '' }],
  ])('answer with %s', async (_, operation, reply, expected) => {
    replies[operation] = reply
    expect(await caPluginFunction(TYPE, operation)).toMatchObject(expected)
  })

  it.each<[name: string, operation: keyof PluginCalls, reply: unknown, text: string]>([
    ['the fixed text', 'certSign', 'no record', '签名失败：请确定证书密码正确'],
    ['the plugin’s own', 'modifyCertPIN', { code: 1, message: '原密码错误' }, '原密码错误'],
  ])('fail with %s', async (_, operation, reply, text) => {
    replies[operation] = reply
    await expect(caPluginFunction(TYPE, operation)).rejects.toThrow(text)
  })

  it('get their own number for the vendor, except within `keyInfo`', async () => {
    await startPlugin(TYPE)
    const factoryType = '911101088020176135'
    await caPluginFunction(TYPE, 'certSign', { factoryType, keyInfo: { signCertSn: factoryType } })
    await caPluginFunction(TYPE, 'getLocalList', { keyInfo: { factoryType } })
    await caPluginFunction(TYPE, 'getP10', { infoParam: { factoryType, pin: '' } })
    expect(plugin.mock.calls.map(([, params]) => params)).toEqual([
      { InitParam: { factoryType: 1 } },
      { factoryType: '1', keyInfo: { signCertSn: factoryType } },
      { keyInfo: { factoryType } },
      { infoParam: { factoryType: '1', pin: '' } },
    ])
  })
})

describe('the CA login', () => {
  const choose = async () => {
    const page = await open(CaLogin)
    await page
      .findAll('button')
      .find((button) => button.text() === '天威CA')!
      .trigger('click')
    await tap(page, '确定')
    await vi.advanceTimersByTimeAsync(10)
    return page
  }

  it('makes a changed password known, at its known length, and keeps the user', async () => {
    vault.set('Tarvel@2026-long')
    let tries = 0
    const login = () => (tries++ ? { user: { id: '201', apiToken: 'New', phoneNum: '139' } } : refusal)
    const sent = answerCalls({ login, set: {}, adminOrComList: [{ company_name: '城投' }] })
    await choose()
    expect(done(sent)).toEqual(['login', 'set', 'login', 'adminOrComList'])
    expect(sent[1]!.data.password).toBe('Tarvel@2026-')
    expect(session.caData.get()).toEqual({ id: '201', api_token: 'New', phone_num: '139' })
    expect(topScreen()!.route).toBe('packages_certificate/pages/ca-manage')
  })

  it.each([
    ['SAAS_CFCA_QING_DAO_SINGLE', 'ca-manage'],
    ['SAAS_HUA_CHE_MORE', 'ca-manage'],
    ['SAAS_MORVANE_SINGLE', 'ca-install'],
    ['SAAS_SHAN_XI_SINGLE', 'ca-install'],
  ])('leads from the vendor %s to %s', (type, screen) => {
    expect(homeOf(type)).toMatch(new RegExp(`${screen}$`))
  })

  it('forgets the company of another vendor where this one knows none', async () => {
    vault.set('Tarvel@2026')
    session.companyData.set({ company_name: '城投' } as CaCompany)
    answerCalls({ login: { user: { id: '201' } }, adminOrComList: [] })
    await choose()
    expect(session.companyData.get()).toBeUndefined()
  })

  it('lets in who has no company, also where the server refuses to list any', async () => {
    vault.set('Tarvel@2026')
    answerCalls({ login: { user: { id: '201' } }, adminOrComList: refusal })
    await choose()
    expect(topScreen()!.route).toBe('packages_certificate/pages/ca-manage')
  })

  it('leaves nobody logged in when it stays refused, and forgets the password', async () => {
    vault.set('Tarvel@2026')
    answerCalls({ login: refusal, set: {} })
    await choose()
    expect([session.caData.get(), vault.get(), notices.toast?.text]).toEqual([undefined, undefined, '系统维护中'])
  })

  it('asks for a password that the phone does not know, and never sends an empty one', async () => {
    vault.clear()
    const sent = answerCalls({})
    const page = await choose()
    expect(sent).toEqual([])
    expect(page.text()).toContain('请输入登录密码')
  })

  it('never makes a typed password the valid one', async () => {
    vault.clear()
    const sent = answerCalls({ login: refusal, set: {} })
    const page = await choose()
    await page.find('input[type=password]').setValue('anything')
    await page
      .findAll('button')
      .findLast((button) => button.text() === '确定')!
      .trigger('click')
    await vi.advanceTimersByTimeAsync(10)
    expect([done(sent), session.caData.get(), vault.get()]).toEqual([['login'], undefined, undefined])
    expect(topScreen()!.route).toBe('screen')
  })
})

it.each([
  ['https://platform.cn:8080/cert?for=甲@example.com', 'ca-use'],
  ['https://platform.cn@other.cn/cert', 'ca-other-use'],
  ['https://platform.cn\\@other.cn', 'ca-other-use'],
  ['https://pl\u0430tform.cn', 'ca-other-use'],
])('answers a code only where its address can be read for what it is: %s', async (url, screen) => {
  await open(CaUse)
  initScanCode(JSON.stringify({ guid: 'g', url }))
  expect(topScreen()?.route).toBe(`packages_certificate/pages/${screen}`)
})

describe('a scanned request', () => {
  const use = async (request: object, answers: object = {}) => {
    const sent = answerCalls({
      scan: { title: '公告', message: 'text', ...request },
      certs: [cert],
      response: {},
      ...answers,
    })
    const page = await open(CaUse, { guid: 'g', url: 'u' })
    const sign = async (pin = '112233') => {
      await page.find('.ca-row').trigger('click')
      await vi.advanceTimersByTimeAsync(10)
      await page.find('input[type=password]').setValue(pin)
      await tap(page, '确定')
      await vi.advanceTimersByTimeAsync(10)
    }
    const answered = () =>
      sent
        .filter(({ path }) => path.endsWith('/response'))
        .map(({ data }) => [data.status, decodeURIComponent(data.value), data.serial_num])
    return { page, sign, sent, answered }
  }

  it.each([
    ['a signature', { type: '1' }, ['2', 'done', 's1'], { signCertSn: 'S1' }],
    ['an encryption, by the second certificate', { type: '2' }, ['2', 'done', 'e1'], { encCertSn: 'E1' }],
  ])('gets %s', async (_, request, answer, keyInfo) => {
    const { sign, answered } = await use(request)
    await sign()
    expect(answered()).toEqual([answer])
    expect(plugin.mock.lastCall![1]).toMatchObject({ factoryType: '1', pin: '112233', srcData: 'text', keyInfo })
  })

  it('says what it does, whatever its title', async () => {
    const { page, sign, sent } = await use({ type: '4', title: null })
    expect(page.text()).toContain('操作登录')
    await sign()
    expect(sent.find(({ path }) => path.endsWith('/response'))?.data.title).toBe('')
  })

  it.each([
    ['another company has to sign', { corporateIdentity: '9142' }, cert],
    ['neither side names anybody', {}, { ...cert, cert_code: undefined }],
  ])('is refused where %s, without a word to the plugin', async (_, expected, held) => {
    const wanted = { admin: 1, systemCode: 'supplierSystem', personIdentity: '4290', ...expected }
    const { sign, answered } = await use({ type: 1, initExtMessage: JSON.stringify(wanted) }, { certs: [held] })
    await sign()
    expect(answered()).toEqual([['4', 'CA证书信息与当前用户不一致', 's1']])
    expect(operations()).not.toContain('certSign')
  })

  it.each([
    ['its seal', { type: '5', message: 's1' }],
    ['its owner', { type: '1', initExtMessage: '{"admin":1,"personIdentity":"429x"}' }],
  ])('knows %s also where the platform writes small letters', async (_, request) => {
    const { sign, answered } = await use(request, { certs: [{ ...cert, cert_code: '429X' }] })
    await sign()
    expect(answered()).toEqual([['2', 'done', 's1']])
  })

  it('is cancelled once by leaving, and not after an answer', async () => {
    const left = await use({ type: '1' })
    left.page.unmount()
    await flushPromises()
    expect(left.answered()).toEqual([['3', '取消签名', '']])

    const signed = await use({ type: '1' })
    await signed.sign()
    signed.page.unmount()
    await flushPromises()
    expect(signed.answered()).toHaveLength(1)
  })

  it.each([
    [0, []],
    [1, [['3', '取消签名', '']]],
  ])('that a plugin has answered by itself (%j) is not cancelled by leaving', async (code, answers) => {
    session.factoryType.set('SAAS_QYS_SINGLE')
    session.user.set({ userId: '9', subjectInfo: { id: '1' } } as never)
    registerPlugin('QKQYSCertPlugin', { call: async (operation) => ({ code: operation === 'certSign' ? code : 0 }) })
    const { page, answered } = await use({ type: '1' })
    await tap(page, '去签名')
    await vi.advanceTimersByTimeAsync(10)
    page.unmount()
    await flushPromises()
    expect(answered()).toEqual(answers)
  })

  it('says why a plugin does not open its own screens', async () => {
    session.factoryType.set('SAAS_QYS_SINGLE')
    session.user.set({ userId: '9', subjectInfo: { id: '1' } } as never)
    const call = async (operation: string) => (operation === 'init' ? { code: 0 } : { code: 7, message: '账户未开通' })
    registerPlugin('QKQYSCertPlugin', { call })
    await tap(await open(CaInstall), 'CA管理')
    await vi.advanceTimersByTimeAsync(10)
    expect(notices.toast?.text).toBe('账户未开通')
  })

  it('waits while a PIN is mistyped, and hears of it only from whoever gives up', async () => {
    replies.certSign = { code: 1 }
    const { page, sign, answered } = await use({ type: '1' })
    await sign('000000')
    expect(answered()).toEqual([])
    replies.certSign = { code: 0, signature: 's' }
    await sign()
    expect(answered()).toEqual([['2', 's', 's1']])
    page.unmount()

    replies.certSign = { code: 1 }
    const other = await use({ type: '1' })
    await other.sign('000000')
    other.page.unmount()
    await flushPromises()
    expect(other.answered()).toEqual([['4', '签名失败：请确定证书密码正确', 's1']])
  })

  it('is not said to be signed where the plugin has signed nothing', async () => {
    replies.certSign = { code: 0, signature: '' }
    const { sign, answered } = await use({ type: '1' })
    await sign()
    expect([answered(), notices.toast?.text]).toEqual([[], '证书未返回结果，请重试'])
  })

  it('can be answered again when the server did not take the answer, and is not said to be signed before it does', async () => {
    const told: unknown[] = []
    const response = () => (told.push(notices.toast?.text) > 1 ? {} : refusal)
    const { sign, answered } = await use({ type: '1' }, { response })
    notices.toast = undefined
    await sign()
    await sign()
    expect(answered()).toHaveLength(2)
    expect([...told, notices.toast]).toEqual([undefined, undefined, expect.objectContaining({ text: '签名成功' })])
  })

  it.each([
    ['has arrived, or came too late', refusal, '请在电脑上核对结果'],
    ['has not arrived', { title: '公告' }, '请求异常'],
    ['may have arrived', new Error('lost'), '未能确认'],
    ['may have arrived, as the server says nothing', Response.json(null), '未能确认'],
  ])('tells whether an answer %s, and is never cancelled after it', async (_, second, told) => {
    let asked = 0
    const scan = () => (asked++ ? second : { type: '1', title: '公告', message: 'text' })
    const { page, sign, answered } = await use({}, { scan, response: new Error('lost') })
    await sign()
    expect(notices.toast?.text).toContain(told)
    page.unmount()
    await flushPromises()
    expect(answered()).toEqual([['2', 'done', 's1']])
  })

  it('outlasts a plugin that never answers, once the person has stopped waiting', async () => {
    replies.certSign = new Promise(() => {})
    const { sign, answered } = await use({ type: '1' })
    await sign()
    expect(notices.busy).toHaveLength(1)
    pressBack()
    await flushPromises()
    expect([notices.busy.length, notices.toast?.text]).toEqual([0, expect.stringContaining('已停止等待')])
    replies.certSign = { code: 0, signature: 's' }
    await sign()
    expect(answered()).toEqual([['2', 's', 's1']])
  })

  it('leads back to the CA login where that has lapsed, and goes on waiting', async () => {
    const { page, answered } = await use({}, { scan: new Response('{}', { status: 401 }) })
    expect(page.text()).toContain('请先登录CA')
    page.unmount()
    await flushPromises()
    expect(answered()).toEqual([])
  })
})

describe('a certificate', () => {
  it('is not said to be gone while nobody knows what is on this phone', async () => {
    answerCalls({ certs: [{ ...cert, end_time: Date.now() + 1e9 }], systemTime: Date.now() })
    const page = await open(CaInstall)
    expect(page.text()).toContain('已安装')
    plugin.mockRejectedValue(new Error('此功能需要在手机App中使用'))
    const elsewhere = await open(CaInstall)
    expect(elsewhere.text()).toContain('此功能需要在手机App中使用')
    expect(elsewhere.text()).not.toMatch(/已删除|不可用/)
    plugin.mockReturnValue(new Promise(() => {}))
    expect((await open(CaInstall)).text()).toContain('林知夏')
  })

  it('counts as missing, and can be installed anew, until both of its pair have come', async () => {
    const [known, download] = [{ ...cert, end_time: Date.now() + 1e9 }, { cert_id: '7' }]
    const replying = { certs: [known], cert: { cert: known, certOrder: {} }, systemTime: Date.now(), callback: {} }
    replies.installCert = { code: 0, cert: { serialNum: 'S1' } }
    for (const [reDownload, told] of [
      [refusal, '已删除'],
      [download, '已安装'],
    ] as const) {
      answerCalls({ ...replying, download, reDownload })
      const page = await open(Details, { id: '7', type: 're', factory_type: TYPE, disable: '2' })
      await tap(page, '重新安装')
      for (const input of page.findAll('input')) await input.setValue('112233')
      await tap(page, '确 认')
      await vi.advanceTimersByTimeAsync(4000)
      expect((await open(CaInstall)).text()).toContain(told)
    }
  })

  it('that was issued is listed also where the plugin’s answer was lost', async () => {
    session.factoryType.set('SAAS_BEI_JIN_SINGLE')
    session.user.set({ userId: '201', accId: '1', accType: 2 })
    registerPlugin('QKBJCACertPlugin', { call: plugin })
    answerCalls({ getUserById: { certType: 0, nickName: '林知夏', certNo: '4290' }, callBackWithoutOrder: {} })
    Object.assign(replies, { getLocalList: { code: 0, data: [] }, installCert: { code: 1 } })
    const page = await open(CaInstall)
    replies.getLocalList = { code: 0, data: [{ user: '林知夏' }] }
    await tap(page, '安 装')
    await vi.advanceTimersByTimeAsync(10)
    expect(operations()).toContain('installCert')
    expect(page.text()).toContain('已安装')
  })

  it('that was refused to a company is ordered for the same one again', async () => {
    session.factoryType.set('SAAS_MORVANE_SINGLE')
    session.user.set({ userId: '201', accId: '1', accType: 2 })
    registerPlugin('QKGZCACertPlugin', { call: plugin })
    const getCorpList = [{ subjectName: '城投', creditCode: '9142' }]
    answerCalls({ getUserById: { certType: 0, nickName: '林知夏', certNo: '4290' }, getCorpList })
    replies.installCert = { code: 1 }
    const page = await open(CaInstall)
    for (const words of ['申请证书', '城投 信用代码：9142', '立即申请', '申请证书', '立即申请']) {
      await tap(page, words)
      await vi.advanceTimersByTimeAsync(1000)
    }
    const orders = plugin.mock.calls.filter(([operation]) => operation === 'installCert')
    expect(orders.map(([, { data }]) => data.socialCode)).toEqual(['9142', '9142'])
  })

  it('that has expired is called so wherever it is listed', async () => {
    answerCalls({ certs: [{ ...cert, end_time: 1 }], scan: { type: '1' }, systemTime: Date.now() })
    for (const screen of [CaInstall, CaUse]) expect((await open(screen)).text()).toContain('不可用')
  })

  it('is reported after it has been installed, and only reported when that failed', async () => {
    const order = { id: 7, out_trade_no: 'CA7', install_name: '林知夏' }
    let isDown = true
    const download = { cert_id: '7', cert_sign: 's', cert_enc: 'e' }
    const sent = answerCalls({
      getOrderList: [order],
      download,
      cert: { cert },
      callback: () => (isDown ? refusal : {}),
    })
    const page = await open(Details, { id: '7', type: 'not', factory_type: TYPE })
    await tap(page, '安装证书')
    await tap(page, '确认信息，下一步')
    for (const input of page.findAll('input')) await input.setValue('112233')
    await tap(page, '确 认')
    await vi.advanceTimersByTimeAsync(10)
    expect(operations().slice(-2)).toEqual(['getP10', 'installCert'])
    expect(notices.toast?.text).toContain('证书已安装')

    isDown = false
    plugin.mockClear()
    await tap(page, '安装证书')
    await vi.advanceTimersByTimeAsync(10)
    expect(operations()).toEqual([])
    expect(done(sent).slice(-2)).toEqual(['cert', 'callback'])
  })

  it.each([
    ['the old PIN when the server refuses the new one', refusal, '112233', '112233', '请继续使用原密码'],
    ['the new PIN when only the answer was lost', new Error('lost'), '445566', '445566', '修改密码成功'],
    ['the old PIN when the CA login has lapsed', 'lapsed', '112233', '112233', 'CA登录未成功'],
  ])('keeps %s', async (_, answer, known, expected, told) => {
    let pin = '112233'
    plugin.mockImplementation(async (operation, params) => {
      if (operation === 'modifyCertPIN') pin = params.newPin
      return replies[operation] ?? { code: 0 }
    })
    answerCalls({ cert: { cert: { ...cert, password: known }, certOrder: {} }, chg: answer })
    const page = await open(ChangePassword, { id: '7', factory_type: TYPE })
    const inputs = page.findAll('input')
    for (const [at, text] of ['112233', '445566', '445566'].entries()) await inputs[at]!.setValue(text)
    if (answer === 'lapsed') session.caData.remove()
    await tap(page, '完 成')
    await vi.advanceTimersByTimeAsync(10)
    expect([pin, notices.toast?.text]).toEqual([expected, expect.stringContaining(told)])
  })

  it('gets a new PIN without the old one only from whoever has the installer’s phone', async () => {
    const certOrder = { install_phone: '13900000001' }
    let pin = '112233'
    plugin.mockImplementation(async (operation, { newPin } = {}) => {
      if (operation === 'modifyCertPIN') pin = newPin
      return replies[operation] ?? { code: 0 }
    })
    const sent = answerCalls({ cert: { cert: { ...cert, password: pin }, certOrder }, sms: {}, check: {}, chg: {} })
    const address = { id: '7', factory_type: TYPE }
    expect((await open(ResetPassword, address)).find('input').exists()).toBe(false)

    const page = await open(ForgetPassword, { ...address, phone: '13911111111' })
    const sms = sent.find(({ path }) => path.endsWith('/sms'))!.data
    expect(sms).toMatchObject({ phone_num: '13900000001', saltMag: expect.stringMatching(/^[\da-f]{64}$/) })
    await page.find('input').setValue('123456')
    await tap(page, '下一步')
    await vi.advanceTimersByTimeAsync(10)

    const reset = await open(ResetPassword, address)
    for (const input of reset.findAll('input')) await input.setValue('445566')
    await tap(reset, '完成')
    await vi.advanceTimersByTimeAsync(10)
    expect([pin, notices.toast?.text]).toEqual(['445566', '修改密码成功'])

    await open(ForgetPassword, { ...address, id: '8' })
    expect(sent.filter(({ path }) => path.endsWith('/sms'))).toHaveLength(2)
  })

  it('whose PIN the CA server doesn’t know is changed by whoever knows the latest one', async () => {
    prove('7')
    replies.modifyCertPIN = { code: 1, message: '原密码错误' }
    answerCalls({ cert: { cert: { ...cert, password: '112233' }, certOrder: {} } })
    const page = await open(ResetPassword, { id: '7', factory_type: TYPE })
    for (const input of page.findAll('input')) await input.setValue('778899')
    await tap(page, '完成')
    await vi.advanceTimersByTimeAsync(10)
    expect(question.value?.asked.text).toContain('最近一次设置的密码')
  })
})
