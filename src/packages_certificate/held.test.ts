import { flushPromises } from '@vue/test-utils'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { registerPlugin } from '@/kit'
import { answerCalls } from '@/server/answerCalls.testing'
import { session, stored } from '@/session'
import { bjInstall, bjUse } from './bj'
import { gzInstall, gzUse } from './gz'

const [GZ, BJ] = ['SAAS_MORVANE_SINGLE', 'SAAS_BEI_JIN_SINGLE']
const person = { certType: 0, nickName: '林知夏', certNo: '4290' }
const cert = {
  subjectDn: 'CN=林',
  user: '林知夏',
  certType: '1',
  cardNum: '4290',
  startDate: '2020-01-02 08:00:00',
  endDate: '2099-01-01 00:00:00',
  signCertSn: 'S',
  signCert: 'sign',
  trustNumber: 'T',
}

const plugin = vi.fn<(operation: string, params?: any) => Promise<unknown>>()
const asked = (operation: string) => plugin.mock.calls.filter(([one]) => one === operation).map(([, params]) => params)

beforeEach(() => {
  localStorage.clear()
  session.token.set('token')
  session.user.set({ userId: '201', accId: '1', accType: 2 })
  session.caData.set({ id: '201', api_token: 'token', phone_num: '139' })
  plugin.mockReset().mockImplementation(async () => ({ code: 0, data: [cert] }))
  for (const name of ['QKGZCACertPlugin', 'QKBJCACertPlugin']) registerPlugin(name, { call: plugin })
})

const reports = (sent: ReturnType<typeof answerCalls>) =>
  sent.filter(({ path }) => path.endsWith('/callBackWithoutOrder')).map(({ data }) => data)

describe('vendors who keep certificates on the phone', () => {
  it('list them once, and tell the CA server of each', async () => {
    const sent = answerCalls({ getUserById: person, callBackWithoutOrder: {} })
    const { list } = gzInstall(GZ)
    await list!()
    expect((await list!()).rows).toMatchObject([{ name: 'CN=林', state: '可用', note: '已安装' }])
    await flushPromises()
    expect(asked('getLocalList')).toEqual([{ keyInfo: { thirdUid: '139', certType: '0' } }])
    const begins = String(new Date(2020, 0, 2, 8).getTime())
    expect(reports(sent)).toMatchObject([{ cert_type: '1', serial_Num: 'S', zhengshu_valid_begin_date: begins }])
  })

  it.each([
    ['2021-01-01 00:00:00', '不可用', '证书已过期'],
    [undefined, '可用', '已安装'],
  ])('call a certificate that ends at %s %s', async (endDate, state, note) => {
    plugin.mockResolvedValue({ code: 0, data: [{ ...cert, endDate }] })
    answerCalls({ getUserById: person, callBackWithoutOrder: {} })
    expect((await bjInstall(BJ).list!()).rows).toMatchObject([{ state, note }])
  })

  it('issue a certificate to a person or to one of their companies', async () => {
    answerCalls({ getUserById: person, callBackWithoutOrder: {} })
    const { add } = gzInstall(GZ)
    await add!.install()
    await add!.install({ subjectName: '城投', creditCode: '9142' })
    const self = { thirdUid: '139', userName: '林知夏', cardNum: '4290', pin: '123456' }
    expect(asked('installCert')).toEqual([
      { data: { ...self, certType: 1 } },
      { data: { ...self, certType: 0, socialCode: '9142', orgName: '城投' } },
    ])
  })

  it('stay in view when a try fails, and show all certificates when the second one has brought a new one', async () => {
    answerCalls({ getUserById: person, callBackWithoutOrder: {} })
    const { list, add } = gzInstall(GZ)
    await list!()
    plugin.mockImplementation(async (operation) => ({ code: operation === 'init' ? 0 : 1 }))
    await expect(add!.install()).rejects.toThrow('证书安装失败')
    expect((await list!()).rows).toHaveLength(1)
    plugin.mockResolvedValueOnce({ code: 0, data: cert })
    await add!.install()
    plugin.mockResolvedValue({ code: 0, data: [cert, cert] })
    expect((await list!()).rows).toHaveLength(2)
  })

  it.each([
    [{ ...person, certType: 1 }, '您实名认证时证件类型不是身份证，请联系客服'],
    [{ certType: 0 }, '您实名认证时，姓名未填写'],
    [{ ...person, certNo: '' }, '您实名认证时，身份证未填写'],
  ])('issue none to %o', async (known, text) => {
    answerCalls({ getUserById: known })
    await expect(bjInstall(BJ).add!.install()).rejects.toThrow(text)
    expect(asked('installCert')).toEqual([])
  })

  it('use the list that came along from the install screen, once', async () => {
    const sent = answerCalls({ getUserById: person, callBackWithoutOrder: {}, systemTime: Date.now() })
    stored('qk_gzca_data').set([cert])
    const vendor = gzUse(GZ)
    expect(await vendor.list({})).toHaveLength(1)
    expect(asked('getLocalList')).toEqual([])
    await flushPromises()
    expect(reports(sent).map(({ serial_Num }) => serial_Num)).toEqual(['S', 'T'])
    await vendor.list({})
    expect(asked('getLocalList')).toHaveLength(1)
  })

  it('differ in what they ask a PIN for, and in how a seal names its certificate', () => {
    const asks = (['1', '2', '3', '4', '5'] as const).map((type) =>
      [gzUse(GZ), bjUse(BJ)].map((use) => use.asksPin(type)),
    )
    expect(asks).toEqual([
      [true, false],
      [false, false],
      [true, true],
      [true, false],
      [true, false],
    ])
    expect([gzUse(GZ), bjUse(BJ)].map((use) => use.sealKey(cert))).toEqual(['T', 'sign'])
  })
})
