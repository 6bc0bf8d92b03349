import { expect, it } from 'vitest'
import { DEMO_PASSWORD } from '../simulator/facts/people'
import { usePhone } from './app'
import { openScreen } from './openScreen'

const phone = usePhone()
const CERTIFICATE = '林知夏（个人）'

const field = (label: string) => phone.page.getByLabel(label, { exact: true }).filter({ visible: true }).first()

async function open(screen: string) {
  await openScreen(phone.page, `/packages_certificate/pages/${screen}`)
  await phone.isOn(`packages_certificate/pages/${screen}`)
  await phone.looks()
}

/** Holds the desk's first code, which asks for a signature, before the phone's camera. */
async function holdCodeUp() {
  const desk = await (await fetch(`${phone.platform.url}/__platform/codes`)).text()
  await phone.page.evaluate(
    async (code) => {
      const canvas = document.createElement('canvas')
      const picture = new Image(480, 480)
      canvas.width = canvas.height = 480
      picture.src = `data:image/svg+xml,${encodeURIComponent(code)}`
      await picture.decode()
      const draw = () => {
        const paper = canvas.getContext('2d')!
        paper.fillStyle = '#fff'
        paper.fillRect(0, 0, 480, 480)
        paper.drawImage(picture, 40, 40, 400, 400)
      }
      draw()
      setInterval(draw, 100)
      navigator.mediaDevices.getUserMedia = async () => canvas.captureStream()
    },
    desk.match(/<svg[^]*?<\/svg>/)![0],
  )
}

async function signWith(pin: string) {
  await holdCodeUp()
  await open('ca-manage')
  await phone.tap('扫一扫')
  await phone.isOn('packages_certificate/pages/ca-use')
  await phone.tap(CERTIFICATE)
  await field('证书密码').fill(pin)
  await phone.tap('确定')
}

async function changePin(from: string, to: string) {
  await open('ca-install')
  await phone.tap(CERTIFICATE)
  await phone.tap('修改')
  await field('原密码').fill(from)
  await field('新密码').fill(to)
  await field('确认密码').fill(to)
  await phone.tap('完 成')
}

it('a purchaser installs a certificate, signs what a desk asks for, and keeps one PIN whatever the server says', async () => {
  await phone.comeHome()
  await open('ca-login')
  await phone.tap('天威CA')
  await phone.tap('确定')
  await phone.tap('我的证书')
  await phone.tap('未下载')
  await phone.tap(CERTIFICATE)
  await phone.tap('安装证书')
  await phone.tap('确认信息，下一步')
  await field('密码').fill('112233')
  await field('确认密码').fill('112233')
  await phone.tap('确 认')
  await phone.tap('已下载')
  await phone.sees('已安装')

  await signWith('112233')
  await phone.sees('签名成功')
  await open('QK-TW-CA/ca-log/ca-log-list')
  await phone.tap(CERTIFICATE)
  await phone.sees('文件电子签名')

  await changePin('112233', '445566')
  await phone.sees('修改密码成功')
  phone.platform.tell('/cert/password/chg', { refuse: '系统维护中' })
  await changePin('445566', '778899')
  await phone.sees('系统维护中。证书密码未修改，请继续使用原密码')
  await signWith('445566')
  await phone.sees('签名成功')

  const asked = JSON.stringify(phone.platform.log)
  for (const pin of ['112233', '445566', '778899']) expect(asked).not.toContain(pin)
})

it('a tab keeps its vendor, its company and its document while another one takes others', async () => {
  const { page, platform } = phone
  const COMPANY = { name: '岚川轨道交通建设有限公司', code: '91429099MA7365885H' }
  await phone.comeHome()
  await open('ca-login')
  await phone.tap('天威CA')
  await phone.tap('确定')
  await phone.tap('证书管理')
  await phone.tap('切换')
  await phone.tap(COMPANY.name)
  await phone.tap('管理员信息')
  await phone.tap('添加管理员')
  await field('手机号码').fill('13900000002')

  const other = await page.context().newPage()
  const there = (words: string) => other.getByText(words, { exact: true }).filter({ visible: true }).first()
  await other.goto(platform.url)
  await there('我的').waitFor()
  await openScreen(other, '/packages_certificate/pages/QK-TW-CA/user-manage/ca-user-manage')
  await there(COMPANY.name).waitFor()
  await openScreen(other, '/packages_certificate/pages/ca-login')
  await there('北京CA').click()
  await there('确定').click()
  await other.getByLabel('登录密码', { exact: true }).fill(DEMO_PASSWORD)
  await other.getByText('确定', { exact: true }).last().click()
  await there('安 装').waitFor()

  await phone.tap('完成')
  await phone.sees('13900000002')
  const granted = platform.log.find(({ path }) => path.endsWith('/user/grantAdmin'))
  expect(granted?.params).toMatchObject({ company_code: COMPANY.code })

  await openScreen(page, '/packages_info/pages/user-login/about')
  await phone.tap('Pellmar平台服务协议')
  await openScreen(other, '/packages_info/pages/user-login/about')
  await there('隐私政策').click()
  await other.frameLocator('iframe').getByText('隐私政策', { exact: true }).waitFor()
  await page.reload()
  await page.frameLocator('iframe').getByText('Pellmar平台服务协议', { exact: true }).waitFor()
  await open('ca-install')
  await phone.sees('未下载')
})
