import { beforeEach, expect, it } from 'vitest'
import type { PhoneClient, PhoneShell } from '../src/kit/shell'
import { usePhone } from './app'
import { openScreen } from './openScreen'

const phone = usePhone()
const HOME = 'packages_main/pages/tabbar/index'
const NOTICE = 'packages_subtree_business/pages/announcement-detail/tender-notice'
const PREPARATION = 'packages_subtree_business/pages/premeet-components/premeet-notice-detail'

const DOCUMENT = 'packages_subtree_business/pages-steps-detail/purchase-file/purchase-file'
const MEETING = { businessId: '9091-premeetNoticeApply', busType: 'premeetNoticeApply-approve', taskId: '60007' }

/** What the client has asked the shell to do. */
let told: string[]
const hears = (what: string) => expect.poll(() => told.at(-1)).toBe(what)

/** The program around the client. Its push service has no id until `pushId` is set. */
beforeEach(async () => {
  told = []
  await phone.page.exposeFunction('tell', (what: string) => void told.push(what))
  await phone.page.addInitScript(() => {
    const shell = window as unknown as { tell: (what: string) => void; pushId?: string; client: PhoneClient }
    const phoneShell: PhoneShell = {
      device: { version: '9.8.7', platform: 'android', model: '', statusBar: 0, openSettings() {} },
      plugins: { QKTWCACertPlugin: { call: (operation) => Promise.reject({ message: `${operation}被手机拒绝` }) } },
      pushId: async () => shell.pushId ?? Promise.reject({ code: 7 }),
      notify: ({ title }) => shell.tell(`notify ${title}`),
      password: 'Tarvel@2026',
      keepPassword: (password) => shell.tell(`keep ${password}`),
      openFile: async (content, name) => {
        shell.tell(`open ${name}${content.type}`)
        return !content.size
      },
      savePicture: (_content, name) => shell.tell(`keep ${name}`),
      checkUpgrade: () => shell.tell('check upgrade'),
      leave: () => shell.tell('leave'),
      ready: (client) => void (shell.client = client),
    }
    Object.assign(shell, { phoneShell })
  })
  await phone.page.reload()
})

/** Has the client do something, as the phone does. */
function call<Name extends keyof PhoneClient>(name: Name, ...given: Parameters<PhoneClient[Name]>) {
  return phone.page.evaluate(([to, params]) => (window as any).client[to](...params), [name, given] as const)
}

it('the back key and “退出应用” leave the app from wherever nothing else is open', async () => {
  await phone.tap('暂不同意')
  await phone.tap('退出应用')
  await hears('leave')
  await phone.page.reload()
  await phone.tap('同意并接受')
  await phone.sees('登录')
  told = []
  await call('back')
  await hears('leave')

  await phone.comeHome()
  await phone.page.getByRole('button', { name: '切换主体' }).click()
  told = []
  await call('back')
  await phone.page.locator('[role=dialog][inert]').waitFor()
  expect(told).toEqual([])
  await call('back')
  await hears('leave')
})

it('a phone’s push service, password, certificate plugin and viewer are used', async () => {
  await phone.tap('同意并接受')
  await phone.comeHome()
  expect(told).toEqual(expect.arrayContaining(['check upgrade', 'keep Tarvel@2026']))
  const bound = () =>
    phone.platform.log.filter(({ path }) => path.endsWith('/bindDeviceId')).map(({ params }) => params)
  expect(bound()).toEqual([])
  await phone.page.evaluate(() => {
    Object.assign(window, { pushId: 'push-42' })
    dispatchEvent(new Event('online'))
  })
  await expect.poll(bound).toEqual([{ deviceId: 'push-42' }])
  await call('received', { title: '待办提醒', content: '' })
  await hears('notify 待办提醒')

  // Whoever has withdrawn their consent is asked again, before the phone is named to anybody.
  await phone.page.addInitScript(() => Object.assign(window, { pushId: 'push-43' }))
  await phone.page.evaluate(() => localStorage.removeItem('kit-agreed-version'))
  await phone.page.reload()
  await phone.sees('同意并接受')
  await phone.looks()
  expect(bound()).toHaveLength(1)
  await phone.tap('同意并接受')
  await expect.poll(bound).toHaveLength(2)

  // Only the phone still knows the password, which nobody is asked for.
  await phone.isOn(HOME)
  expect(await phone.page.evaluate(() => (window as any).phoneShell.password)).toBeUndefined()
  await openScreen(phone.page, '/packages_certificate/pages/ca-login')
  await phone.tap('天威CA')
  await phone.tap('确定')
  await phone.tap('我的证书')
  await phone.sees('init被手机拒绝')

  await openScreen(phone.page, `/${NOTICE}?businessId=9013-tenderNotice&busType=tenderNotice-approve`)
  await phone.tap('公告信息')
  await phone.tap('公告附件.pdf')
  await phone.tap('开 始 下 载')
  await hears('open 公告附件.pdf')
  await phone.sees('打开失败请下载office或wps')
})

it('people log in, go on from a file and log out where the phone’s safe place and viewer fail', async () => {
  await phone.page.addInitScript(() => {
    const fail = () => {
      throw new Error('out of order')
    }
    Object.assign((window as any).phoneShell, { keepPassword: fail, openFile: fail })
  })
  await phone.page.reload()
  await phone.tap('同意并接受')
  await phone.comeHome()
  await openScreen(phone.page, `/${NOTICE}?businessId=9013-tenderNotice&busType=tenderNotice-approve`)
  await phone.tap('公告信息')
  await phone.tap('公告附件.pdf')
  await phone.tap('开 始 下 载')
  await phone.sees('打开失败请下载office或wps')
  await phone.sees('开 始 下 载')
  await phone.page.evaluate(() => ((window as any).phoneShell.openFile = () => new Promise(() => {})))
  await phone.tap('开 始 下 载')
  await phone.page.locator('.notice-mask').waitFor()
  await call('back')
  await phone.sees('开 始 下 载')
  await call('back')
  await call('back')
  await phone.isOn(HOME)
  await phone.tap('我的')
  await phone.tap('退出登录')
  await phone.tap('确定')
  await phone.sees('登录')
})

it('a tapped notification opens its todo after the login, and later over what is being typed', async () => {
  await phone.tap('同意并接受')
  await call('openTodo', { businessId: '9013-tenderNotice', busType: 'tenderNotice-approve', taskId: '60002' })
  await phone.logIn()
  await phone.tap('岚川城建投资集团有限公司')
  await phone.tap('岚川城投电子采购平台')
  await phone.isOn(NOTICE)
  await phone.tap('不通过')
  const opinion = phone.page.getByRole('textbox').filter({ visible: true })
  await opinion.fill('附件缺少盖章页')
  await call('openTodo', MEETING)
  await phone.isOn(PREPARATION)
  await call('openTodo', MEETING)
  await call('openTodo', { businessId: '9011-ensureWorkOrder', busType: 'ensureWorkOrder-approve', taskId: '60099' })
  await phone.isOn(DOCUMENT)
  await call('back')
  await call('back')
  expect(await opinion.inputValue()).toBe('附件缺少盖章页')
  await call('back')
  await phone.isOn(NOTICE)
  await call('back')
  await phone.isOn(HOME)
})

it('a notification that is tapped while its person logs in again opens after that, over what was there', async () => {
  await phone.tap('同意并接受')
  await phone.comeHome()
  await phone.page.evaluate(() => localStorage.setItem('qk_token', '"lapsed"'))
  await openScreen(phone.page, `/${NOTICE}?businessId=9013-tenderNotice&busType=tenderNotice-approve`)
  await phone.tap('确认')
  phone.platform.tell('/oauth/token', { delay: 1000 })
  phone.platform.tell('/userInfo4show', { delay: 1000 })
  await phone.logIn()
  await call('openTodo', MEETING)
  await phone.isOn(PREPARATION)
  await phone.looks()
  await phone.isOn(PREPARATION)
  await call('back')
  await phone.isOn(NOTICE)
})

it('a notification that is tapped after a logout opens for nobody else', async () => {
  await phone.tap('同意并接受')
  await phone.comeHome()
  await phone.tap('我的')
  await phone.tap('退出登录')
  await phone.tap('确定')
  await phone.looks()
  await phone.page.reload()
  await call('openTodo', MEETING)
  await phone.logIn(undefined, '13900000005')
  await phone.isOn(HOME)
  await phone.looks()
  await phone.isOn(HOME)
})
