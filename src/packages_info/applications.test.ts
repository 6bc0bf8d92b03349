import { enableAutoUnmount, flushPromises, type DOMWrapper, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import FormCard from '@/forms/FormCard.vue'
import { goBack, openScreens, topScreen } from '@/kit'
import { notices, question } from '@/kit/notices'
import { drawTopScreen, startApp, tap, textOf } from '@/kit/app.testing'
import { answerCalls, type SentCall } from '@/server/answerCalls.testing'
import { endLogin, session } from '@/session'
import BusinessInfo from './pages/business-info/business-info.vue'
import CertificationInfo from './pages/certification/certification-info.vue'
import PlatformInto from './pages/platform-manage/platform-into.vue'
import PlatformJoinRecord from './pages/platform-manage/platform-join-record.vue'
import AuthenticationChoise from './pages/subject-info/authentication-choise.vue'
import AuthenticationInfo from './pages/subject-info/authentication-info.vue'
import AuthenticationResult from './pages/subject-info/authentication-result.vue'
import NaturalPerson from './pages/subject-info/authentication-natural-person.vue'
import CertifiedJoinRecord from './pages/subject-manage/certified-join-record.vue'
import { toForms } from './companies/companyForm'
import JoinCompany from './companies/JoinCompany.vue'

enableAutoUnmount(afterEach)
Element.prototype.scrollIntoView = () => {}

let app: VueWrapper
let sent: SentCall[]
const asked = (name: string) => sent.filter(({ path }) => path.endsWith(`/${name}`)).map(({ data }) => data)
const faults = () => app.findAll('.qk-row [role=alert]').map((each) => each.text())
const refused = (errMessage: string) => ({ success: false, errMessage })

async function settle() {
  for (let step = 0; step < 3; step++) {
    await vi.dynamicImportSettled()
    await flushPromises()
  }
}

async function open(screen: Component, query: object, answers: Record<string, unknown>) {
  sent = answerCalls({ generatorDownloadInfo: [], getRecordList: [], ...answers })
  startApp('/screen', screen, { ...query })
  app = await drawTopScreen()
  await settle()
}
const row = (label: string): DOMWrapper<Element> =>
  app.findAll('.qk-row').find((each) => textOf(each.find('.qk-row-title')) === label)!
const type = (label: string, text: string) => row(label).get('input, textarea').setValue(text)
async function send(text: string) {
  await tap(app, text)
  await settle()
}

beforeEach(() => {
  localStorage.clear()
  notices.toast = undefined
  session.token.set('t')
  session.hostType.set(0)
  session.user.set({ userId: '9', accId: '9501', accType: 2, subjectInfo: { id: '501' } })
})

describe('a real name', () => {
  const picture = { attachmentId: 'g', attachmentName: 'a.png' }
  const open1 = (answers = {}) =>
    open(
      CertificationInfo,
      {},
      { getUserById: { attachmentDto: picture, keep: 1 }, getRealNameAuthType: 1, ...answers },
    )

  it.each([
    ['Anna', '429099199005120347', '请检查姓名'],
    ['', '429099199005120347', '请检查姓名'],
    ['苏晚晴', '429099900512034', '身份证格式错误'],
  ])('%s with the number %s is not sent', async (name, number, fault) => {
    await open1()
    await type('真实姓名', name)
    await type('证件号码', number)
    await send('立即认证')
    expect([faults(), asked('commitAuth')]).toEqual([[fault], []])
  })

  it('goes to the platform with all that it knew, and to the certificates', async () => {
    await open1({ getRealNameAuthType: 2, commitAuth: null, chg: null })
    await type('真实姓名', '苏晚晴')
    await type('证件号码', '42909919900512034x')
    await send('立即认证')
    const name = { nickName: '苏晚晴', certNo: '42909919900512034x' }
    expect(asked('commitAuth')).toEqual([{ ...name, certType: 0, authType: 2, attachmentDto: picture, keep: 1 }])
    expect(asked('chg')).toEqual([{ username: '苏晚晴', id_num: '42909919900512034x' }])
    expect(topScreen()?.route).toContain('certification-result')
  })

  it('that arrived although its page was lost leads to the result, not to a refusal', async () => {
    await open1({ commitAuth: refused('请勿重复提交') })
    await type('真实姓名', '苏晚晴')
    await type('证件号码', '42909919900512034x')
    answerCalls({ getUserById: { authStatus: 1 }, commitAuth: refused('请勿重复提交') })
    await send('立即认证')
    expect(topScreen()?.route).toContain('certification-result')
    expect(notices.toast?.text).toContain('此前已提交成功')
  })

  it('that is under review can only be read', async () => {
    await open1({ getUserById: { nickName: '苏晚晴', authStatus: 1 } })
    expect([app.findAll('input').length, app.text()]).toEqual([0, expect.not.stringContaining('立即认证')])
  })
})

describe('a company', () => {
  const kept = {
    subject: {
      subjectId: '700',
      subjectName: '甲公司',
      creditCode: 'C1',
      corpAdressType: 1,
      corpType: 2,
      industryTypeIds: 'E48,E50',
      adminRegionCode: ['1', '2'],
      registerAmount: 5_000_000_00,
      microSmallState: 1,
      mailingAddress: '甲路1号',
      contactPhone: '13911112222',
      businessScopeIds: '施工',
      businessLicenseAttachmentDto: { businessLicenseAttachmentId: 'l', businessLicenseAttachmentName: 'l.png' },
    },
    legalInfo: { id: '1', legalPersonFullName: '罗景行', legalPersonCertType: 0, legalPersonIdCard: '1' },
    legalPersonAttachmentDto: { id: '2', legalPersonAttachmentId: 'p', legalPersonAttachmentName: 'p.png' },
    bankInfo: { accountName: '甲公司', bankAccount: '62', accountBankName: '甲银行' },
  }
  const lists = { circleFindAllByDictTypeCode: [], circleFindAllDistrictByType: [], getSubjectAuthById: kept }

  it('is asked for its kind before anything is sent', async () => {
    await open(AuthenticationInfo, {}, lists)
    await type('企业名称', '乙公司')
    await send('提 交 审 核')
    expect([faults(), asked('saveCorpBaseInfo')]).toEqual([['请选择企业类型'], []])
  })

  it('is corrected with all that was typed, and stays the same company when a later step is repeated', async () => {
    const answers = { ...lists, saveCorpBaseInfo: { subjectId: '701' }, commitSubjectAuth: null }
    await open(
      AuthenticationInfo,
      { type: 3, id: '700' },
      { ...answers, saveSubjectAdditionalInfo: refused('账号有误') },
    )
    expect(row('是否小微企业').get('input').element.checked).toBe(true)
    await type('注册资金(万元)', '500万')
    await send('重 新 提 交')
    expect([faults(), asked('saveCorpBaseInfo')]).toEqual([['注册资金(万元)请输入正确的数值'], []])
    await type('注册资金(万元)', '1.15')
    await send('重 新 提 交')
    expect([notices.toast?.text, asked('commitSubjectAuth')]).toEqual(['账号有误', []])

    const first = asked('saveCorpBaseInfo')[0]
    expect(first.subject).toMatchObject({ ...kept.subject, registerAmount: 1_150_000 })
    const [{ legal, bankInfo }] = asked('saveSubjectAdditionalInfo')
    expect(legal).toMatchObject({ ...kept.legalInfo, legalPersonAttachmentDto: { legalPersonAttachmentId: 'p' } })
    expect(bankInfo).toMatchObject(kept.bankInfo)

    sent = answerCalls({ ...answers, saveSubjectAdditionalInfo: null })
    await send('重 新 提 交')
    expect(asked('saveCorpBaseInfo')[0].subjectId).toBe('701')
    expect(asked('commitSubjectAuth')).toEqual([{ subject: { subjectId: '701' } }])
    expect(topScreen()).toMatchObject({ query: { type: '2', id: '701' } })
  })

  it.each([
    ['handed in', 1, 0],
    ['passed', 3, 0],
    ['only saved', null, 1],
    ['refused', '-1', 1],
  ])('whose page was lost when it was %s is handed in only if it has to be', async (_, authStatus, times) => {
    const list = [{ subjectId: '700', subjectName: '甲公司', authStatus }]
    const answers = { saveCorpBaseInfo: { subjectId: '700' }, saveSubjectAdditionalInfo: null, commitSubjectAuth: null }
    await open(AuthenticationInfo, { type: 0 }, { ...lists, ...answers, getMyAuthList: { list } })
    const { subject, legalInfo, bankInfo } = toForms(kept)
    app.findAllComponents(FormCard).forEach((card, at) => card.vm.set([subject, legalInfo, bankInfo][at]!))
    await send('提 交 审 核')
    expect([faults(), asked('saveCorpBaseInfo').length, asked('commitSubjectAuth').length]).toEqual([[], times, times])
    expect(topScreen()).toMatchObject({ query: { type: '2', id: '700' } })
  })

  it('that is here already can be joined', async () => {
    await open(AuthenticationInfo, {}, { ...lists, ifSubjectNameExist: true })
    await type('企业名称', '甲公司')
    await row('企业名称').get('input').trigger('change')
    await settle()
    expect(faults()).toEqual(['企业名称已存在，如输入无误，可 申请加入'])
    // Who means another company of that name is led to what is missing, not back to the name.
    const shown = vi.spyOn(Element.prototype, 'scrollIntoView')
    await send('提 交 审 核')
    expect((shown.mock.contexts[0] as Element).textContent).toContain('请选择企业类型')
    await type('企业名称', '甲公司2')
    expect(faults()).toEqual([])
  })

  it('names its parent company as a branch, typed or, if the platform knows it, found', async () => {
    const getCorpSubjectNameAndCreditCode = { subjectId: '1', subjectName: '总公司', creditCode: 'C0' }
    await open(AuthenticationInfo, {}, { ...lists, getCorpSubjectNameAndCreditCode })
    await row('是否分公司或项目部').get('input').setValue()
    await settle()
    await type('母公司企业名称', '总')
    await app.get('[placeholder=母公司企业名称]').setValue('总')
    await app.get('.company-search').trigger('submit')
    await settle()
    await send('确定')
    expect(textOf(row('母公司社会信用代码'))).toBe('母公司社会信用代码C0')
    expect(row('母公司企业名称').find('input').exists()).toBe(false)
  })

  it('is no branch where nothing was said of it', async () => {
    await open(AuthenticationInfo, { type: 2, id: '700' }, { ...lists, getMyAuthList: {} })
    expect(textOf(row('是否分公司或项目部'))).toBe('是否分公司或项目部否')
  })

  it('has no capital of its own as a branch', async () => {
    const branch = { ...kept, subject: { ...kept.subject, subsidiaryStatus: true, parentCompanyName: '总公司' } }
    await open(AuthenticationInfo, { type: 2, id: '700' }, { ...lists, getSubjectAuthById: branch })
    expect([row('注册资金(万元)'), row('母公司企业名称').text()]).toEqual([undefined, '母公司企业名称总公司'])
    expect(row('分公司名称/项目部名称').text()).toContain('甲公司')
  })
})

it('a natural person applies under the certified name', async () => {
  const getUserById = { nickName: '顾清和', certNo: '42', certType: 0, attachmentDto: { attachmentId: 'g' } }
  const answers = {
    getUserById,
    circleFindAllByDictTypeCode: [{ dictCode: 'E', dictName: '建筑业' }],
    commitHumanAuth: '606',
  }
  await open(NaturalPerson, {}, answers)
  await send('提交审核')
  expect(faults()).toEqual(['请填写营业范围'])
  const typed = {
    营业范围: '咨询',
    通讯地址: '甲路1号',
    邮政编码: '429900',
    联系人: '顾清和',
    '联系电话 +86': '13911112222',
    自然人邮箱: 'a@b.cn',
    账户名称: '顾清和',
    账号: '621700020261223',
    开户银行: '甲银行',
  }
  for (const [label, text] of Object.entries(typed)) await type(label, text)
  await send('提交审核')
  expect(faults()).toEqual(['请选择国民经济分类'])
  await row('国民经济分类').get('button').trigger('click')
  await settle()
  await app.get('.qk-tree-list input, .qk-popup input').setValue(true)
  await send('提交审核')
  const [{ baseInfo, bankInfo }] = asked('commitHumanAuth')
  expect(baseInfo).toMatchObject({
    name: '顾清和',
    certType: '0',
    industryTypeIds: 'E',
    attachmentDto: { attachmentId: 'g' },
  })
  expect(bankInfo).toMatchObject({ accountBankName: '顾清和', accountName: '甲银行' })
  expect(topScreen()).toMatchObject({ query: { type: '1', id: '606' } })
})

it('a request to join keeps its own number when it is corrected', async () => {
  const request = { id: '7', subjectId: '501', subjectName: '甲公司', creditCode: 'C1', remark: '' }
  await open(
    JoinCompany,
    { type: 2, id: '7' },
    { getUserJoinSubjectList: { list: [] }, getInfoById: request, edit: null },
  )
  await send('提交审核')
  expect(asked('edit')).toEqual([{ id: '7', subjectId: '501', remark: ' ' }])
})

it('a request to join can still be sent after a new login', async () => {
  const request = { id: '7', subjectId: '501', subjectName: '甲公司' }
  await open(JoinCompany, { type: 2, id: '7' }, { getUserJoinSubjectList: {}, getInfoById: request, edit: null })
  await type('说明', '本单位员工')
  endLogin()
  await settle()
  session.token.set('new')
  await send('提交审核')
  expect(asked('edit')).toMatchObject([{ remark: '本单位员工' }])
})

describe('what was handed in', () => {
  const person = {
    baseInfo: {
      name: '顾清和',
      businessScopeIds: '咨询',
      mailingAddress: '甲路1号',
      postalCode: '429900',
      contactPerson: '顾清和',
      contactPhone: '13911112222',
      contactEmail: 'a@b.cn',
      industryTypeIds: 'E',
    },
    bankInfo: { accountBankName: '顾清和', bankAccount: '621700020261223', accountName: '甲银行' },
  }
  const company = { id: '501', subjectName: '甲公司', creditCode: 'C1' }
  const waiting = { list: [{ id: '7', subjectId: '501', authStatus: 1 }] }

  it.each([
    ['a natural person', NaturalPerson, { type: 3, id: '501' }, '重 新 提 交', { id: '501', type: '2' }],
    ['a request to join', JoinCompany, { type: 1 }, '提交审核', { subjectId: '501', type: '3' }],
  ])('is only read from then on, until it is withdrawn: %s', async (_, screen, query, button, reading) => {
    await open(screen, query, {
      getMyAuthList: waiting,
      getSubjectAuthById: person,
      circleFindAllByDictTypeCode: [{ dictCode: 'E', dictName: '建筑业' }],
      commitHumanAuth: '501',
      getSubjectInfoByUserId: { list: [company] },
      getUserJoinSubjectList: waiting,
      getInfoById: { ...company, id: '7', subjectId: '501' },
      add: null,
      cancalDoAuth: null,
      revoke: null,
    })
    if (screen === JoinCompany) {
      await row('企业名称').get('button').trigger('click')
      await app.get('[placeholder=请输入名称]').setValue('甲公司')
      await app.get('.search-row').trigger('submit')
      await settle()
      await send('加入')
    }
    await send(button)
    if (screen === JoinCompany) expect(asked('add')).toEqual([{ id: '', subjectId: '501', remark: '' }])
    expect(openScreens()).toMatchObject([{ query: reading }, {}])

    goBack()
    app = await drawTopScreen()
    await settle()
    expect(app.findAll('input, textarea')).toEqual([])
    expect(asked('getRecordList')).toContainEqual(
      expect.objectContaining({ businessId: screen === JoinCompany ? '7' : '501' }),
    )
    await send('撤回')
    question.value!.answer(true)
    await settle()
    expect(topScreen()?.query).toEqual(screen === JoinCompany ? { id: '7', type: '2' } : { id: '501', type: '3' })
  })
})

it.each([
  ['its result', AuthenticationResult],
  ['the application itself', NaturalPerson],
])('what has passed leads on from %s, also where ids come as numbers', async (_, screen) => {
  const getMyAuthList = { list: [{ subjectId: 501, authStatus: 3 }] }
  await open(
    screen,
    { type: 2, id: '501' },
    { getMyAuthList, getSubjectAuthById: {}, getIdentityListModify: refused('忙') },
  )
  await send('办理业务')
  expect(notices.toast?.text).toBe('忙')
})

it('whoever was refused a look at earlier applications can still begin one, and reads one', async () => {
  const lists = {
    getSubjectDoAuthNum: refused('无权查看'),
    getMyAuthList: refused('无权查看'),
    getUserJoinSubjectList: refused('无权查看'),
  }
  await open(AuthenticationChoise, {}, lists)
  expect(app.text()).not.toContain('未认证')
  await send('确认信息,下一步')
  expect(topScreen()?.route).toContain('authentication-info')

  await open(JoinCompany, { type: 3, id: '7' }, { ...lists, getInfoById: { subjectName: '甲公司' } })
  expect(app.text()).toMatch(/甲公司.*无权查看 重新加载/s)
})

describe('the records of applications', () => {
  const cards = () =>
    app
      .findAll('.application-card')
      .map((card) => [
        card.findAll('.state-tag').map((state) => state.text()),
        card.findAll('footer button').map((button) => button.text()),
      ])
  const inAllStates = (states: number[]) =>
    states.map((authStatus) => ({ id: `${authStatus}`, subjectId: `${authStatus}`, authStatus }))

  it('offer what each state allows, and ask before a certification is withdrawn', async () => {
    const withdrawn = vi.fn(() => refused('已受理'))
    await open(
      CertifiedJoinRecord,
      {},
      {
        getMyAuthList: { list: inAllStates([-1, 0, 1, 4]) },
        getUserJoinSubjectList: { list: inAllStates([0, 2, 3]) },
        cancalDoAuth: withdrawn,
      },
    )
    expect(cards()).toEqual([
      [['认证失败'], ['重新提交', '查看']],
      [['未提交'], ['重新提交', '查看']],
      [['认证中'], ['撤回', '查看']],
      [['认证通过'], ['查看']],
    ])
    await tap(app, '撤回')
    expect(withdrawn).not.toHaveBeenCalled()
    question.value!.answer(true)
    await settle()
    expect([withdrawn.mock.calls, notices.toast?.text]).toEqual([[[{ subjectId: '1' }]], '已受理'])

    await send('加入企业')
    expect(cards()).toEqual([
      [['已撤回'], ['编辑']],
      [['待审核'], ['撤回']],
      [['通过'], ['查看']],
    ])
  })

  it.each([
    [4, '/center/corp/', null],
    [8, '/center/human/', null],
    [4, '/center/corp/', new Error('no connection')],
    [4, '/center/corp/', refused('已处理')],
  ])(
    'show a role (%i, %s) as it is after its withdrawal where the answer is %s',
    async (businessType, family, answer) => {
      const withdrawn = () => asked('cancalCommitPlatformCorp').length
      const getAppSubjectBusinessInfo = () => [
        {
          businessType,
          list: [{ id: '1', platformName: '甲平台', authStatus: withdrawn() ? 0 : 1, validStatus: false }],
        },
      ]
      await open(PlatformJoinRecord, {}, { getAppSubjectBusinessInfo, cancalCommitPlatformCorp: answer })
      expect(cards()).toEqual([
        [
          ['待受理', '无效'],
          ['撤回', '查看'],
        ],
      ])
      await send('撤回')
      expect(sent.filter(({ path }) => path.includes(family))).toHaveLength(1)
      expect(cards()).toEqual([
        [
          ['未使用', '无效'],
          ['编辑', '查看'],
        ],
      ])
    },
  )
})

it.each([
  ['已入驻平台', { authStatus: 3, validStatus: true }, ['选择平台']],
  ['您选择的主体尚未入驻任何平台', { authStatus: 3, validStatus: false }, ['认证加入记录', '添加可查看平台']],
  ['业务申请未通过', { authStatus: -1, validStatus: false }, ['认证加入记录', '添加可查看平台']],
])('whoever has no platform to work on reads “%s”', async (heading, application, actions) => {
  await open(PlatformInto, {}, { getAppSubjectBusinessInfo: [{ businessType: 4, list: [application] }] })
  expect(app.text()).toContain(heading)
  expect(app.findAll('.status-panel button').map((button) => button.text())).toEqual(actions)
})

it('whoever has no platform to work on reads that earlier applications did not come', async () => {
  await open(PlatformInto, {}, { getAppSubjectBusinessInfo: { success: false, errMessage: '系统繁忙' } })
  expect(app.text()).toMatch(/入驻申请未能加载：系统繁忙 重新加载.*添加可查看平台/)
})

describe('an application for a role', () => {
  const answers = {
    getBaseById: { subjectName: '甲公司' },
    getTransPlatform: { platformId: '1001', platformName: '甲平台' },
    getPlatformCorpInfoById: { platformId: '1002', platformName: '乙平台' },
    getShowBidAndAgentFormId: {},
    savePlatformCorpInfo: { ids: ['7'] },
    commitPlatformCorpInfoIds: null,
  }
  /** Other services have an address of the same name, and hand in nothing of this. */
  const HANDED_IN = 'tenantUserCenter/business/commitPlatformCorpInfoIds'
  const bodies = () => ['savePlatformCorpInfo', HANDED_IN].map((name) => asked(name)[0])

  it('names the platforms to a shared host, also for whoever works on none yet', async () => {
    const none = { getTransPlatform: refused('未找到交易平台') }
    await open(BusinessInfo, { type: 6, subjectId: '501', id: '5' }, { ...answers, ...none })
    await send('提交审核')
    const application = { businessType: 6, subjectId: '501', platformIds: ['1002'], id: '5' }
    expect(bodies()).toEqual([application, { ...application, ids: ['7'] }])
    expect((await drawTopScreen()).text()).toContain('等待审核')
  })

  it('names none to a host with its own users', async () => {
    session.hostType.set(1)
    await open(BusinessInfo, { type: 7, subjectId: '501' }, answers)
    await send('提交审核')
    const application = { businessTypes: [7], subjectIds: ['501'], id: '' }
    expect(bodies()).toEqual([application, { ...application, ids: ['7'] }])
  })

  it('of a natural person is for their own role, whichever the screen was opened for', async () => {
    session.user.set({ ...session.user.get()!, accType: 1 })
    await open(BusinessInfo, { type: 4, subjectId: '501', id: '5' }, answers)
    await send('提交审核')
    expect(bodies()).toMatchObject([{ businessType: 8 }, { businessType: 8 }])
  })

  it('needs a platform where a company is another one’s supplier', async () => {
    await open(BusinessInfo, { type: 7, subjectId: '501' }, answers)
    await send('提交审核')
    expect([notices.toast?.text, bodies()]).toEqual(['请选择平台', [undefined, undefined]])
  })

  it('never skips the form of a platform that could not be asked for it', async () => {
    await open(
      BusinessInfo,
      { type: 4, subjectId: '501' },
      { ...answers, getShowBidAndAgentFormId: refused('系统繁忙') },
    )
    expect(app.text()).toContain('系统繁忙')
    expect(app.text()).not.toContain('提交审核')
  })

  it('tells why it was refused, also to a company that has had the role before', async () => {
    const before = { id: '1', platformName: '乙平台', authStatus: 3 }
    await open(
      BusinessInfo,
      { type: 6, subjectId: '501', id: '5' },
      {
        ...answers,
        savePlatformCorpInfo: refused('营业执照已过期'),
        getAppSubjectBusinessInfo: [{ businessType: 6, list: [before] }],
      },
    )
    await send('提交审核')
    expect(notices.toast?.text).toBe('营业执照已过期')
  })

  it('of an operator ends where its platform is refused', async () => {
    const told = { platformName: '丙平台', platformType: '2', inviteCode: 'K' }
    const operator = {
      ...answers,
      getDetailById: told,
      getPlatformCorpInfoById: refused('申请不存在'),
      savePlatformInfo: { platformId: '9' },
      commitPlatformInfo: refused('名称重复'),
    }
    await open(BusinessInfo, { type: -1, subjectId: '501', id: '9' }, operator)
    await send('提交审核')
    expect(asked('savePlatformInfo')).toEqual([{ ...told, subjectId: '501', id: '9' }])
    expect([notices.toast?.text, bodies()]).toEqual(['名称重复', [undefined, undefined]])
  })

  it.each([
    [0, {}],
    [1, { businessTypes: [4], ids: [], platformId: '1001' }],
  ])('with a form is handed in as it is saved, by host type %i', async (hostType, more) => {
    session.hostType.set(hostType)
    const company = {
      subject: {
        subjectName: '甲公司',
        registerAmount: 150,
        industryTypeIds: 'E,F',
        economyIds: 'E',
        supplierCategory: '1',
        adminRegionCode: ['1'],
      },
      legalInfo: { legalPersonAttachmentDto: null },
      legalPersonAttachmentDto: { legalPersonAttachmentId: 'p' },
    }
    const lists = ['circleFindAllByDictTypeCode', 'findAllMenus', 'catagorystore_tree']
    await open(
      BusinessInfo,
      { type: 4, subjectId: '501' },
      {
        ...answers,
        ...Object.fromEntries(lists.map((name) => [name, []])),
        findAllDistrictConfigCenter: [{ code: '1', name: '甲省', children: [{ code: '11', name: '乙市' }] }],
        getDomainFormField: [],
        getCustomFieldByCode: [],
        getShowBidAndAgentFormId: { businessApplyConfigId: '3' },
        getSubjectAuthById: company,
      },
    )
    await send('下一步')
    await type('注册资金', '2.35')
    await row('所在行政区域').get('button').trigger('click')
    await settle()
    app.getComponent({ name: 'ColumnPicker' }).vm.$emit('turn', 1, 1)
    app.getComponent({ name: 'ColumnPicker' }).vm.$emit('confirm')
    await send('提交审核')
    const [body] = asked('savePlatformCorpInfo')
    expect(body).toMatchObject({
      businessType: 4,
      id: '',
      platformIds: ['1001'],
      settleRelIds: [],
      subjectId: '501',
      ...more,
    })
    expect(body.supplierOrAgentBaseSaveCmd).toMatchObject({
      id: null,
      registerAmount: 235,
      adminRegionCode: ['1', '11'],
      industryTypeIds: 'E,F',
      legalPersonAttachmentDto: { legalPersonAttachmentId: 'p' },
    })
    expect([asked(HANDED_IN), openScreens().length]).toEqual([[], 1])
    expect((await drawTopScreen()).text()).toContain('等待审核')
  })
})
