import { fileURLToPath } from 'node:url'
import { expect, it } from 'vitest'
import { DEMO_PASSWORD } from '../simulator/world/people'
import { usePhone } from './app'

const phone = usePhone()
const PHONE = '13911113333'
const PICTURE = fileURLToPath(new URL('../simulator/files/licence.png', import.meta.url))

const review = (pass: 'yes' | 'no', opinion = '') =>
  fetch(`${phone.platform.url}/__platform/review`, { method: 'POST', body: new URLSearchParams({ pass, opinion }) })

const row = (label: string) =>
  phone.page
    .locator('.form-fields > .qk-row')
    .filter({ visible: true, has: phone.page.locator('.qk-row-title', { hasText: new RegExp(`^\\*?${label}$`) }) })
    .first()
const fill = (label: string, text: string) => row(label).locator('input, textarea').fill(text)

async function upload(label: string) {
  const asked = phone.page.waitForEvent('filechooser')
  await row(label).getByRole('button').first().click()
  await (await asked).setFiles(PICTURE)
}

/** An entry of each column. */
async function choose(label: string, ...entries: string[]) {
  await row(label).locator('.popup-field').click()
  const popup = phone.page.locator('.qk-popup').filter({ visible: true })
  for (const entry of entries) {
    await popup.getByText(entry, { exact: true }).click()
    await phone.page.waitForTimeout(300)
  }
  await popup.getByText('确定').click()
  await popup.waitFor({ state: 'hidden' })
}
/** The first entry of a tree. */
async function tick(label: string) {
  await row(label).locator('.popup-field').click()
  const popup = phone.page.locator('.qk-popup').filter({ visible: true })
  await popup.getByRole('checkbox').first().check()
  await popup.getByRole('button', { name: '关闭' }).click()
  await popup.waitFor({ state: 'hidden' })
}

/** The app is started again another day. */
async function comeBack() {
  await phone.page.goto('about:blank')
  await phone.page.goto(phone.platform.url)
  await phone.tap('选择平台')
  await phone.looks()
}

it('a new user becomes a certified company’s supplier', { timeout: 120_000 }, async () => {
  await phone.register(PHONE)
  await phone.logIn(DEMO_PASSWORD, PHONE)

  await phone.tap('立即认证')
  await phone.looks()
  await fill('真实姓名', '苏晚晴')
  await fill('证件号码', '429099199005120347')
  await upload('上传证件照片')
  await phone.tap('立即认证')
  await phone.sees('等待审核')
  await review('yes')
  await phone.page.reload()
  await phone.tap('主体信息认证')
  await phone.looks()

  await phone.tap('确认信息,下一步')
  await phone.looks()
  await fill('企业名称', '岚川晚晴机电有限公司')
  await fill('社会信用代码', '91429099MA7E5T2Q8X')
  await choose('企业类型', '企业')
  await tick('行业分类')
  await choose('所在行政区', '岚川市', '高新区')
  await fill('企业通讯地址', '岚川市高新区创业路16号')
  await fill('注册资金\\(万元\\)', '500.15')
  await fill('联系电话', '13911113333')
  await fill('营业范围', '机电设备销售与安装')
  await upload('营业执照附件')
  await fill('姓名', '苏晚晴')
  await fill('证件号码', '429099199005120347')
  await upload('证件附件')
  await fill('账号名称', '岚川晚晴机电有限公司')
  await fill('账号', '6217000202612230001')
  await fill('开户银行', '岚川商业银行高新支行')
  await phone.tap('提 交 审 核')
  await phone.sees('已提交，等待审核')
  await review('no', '营业执照不清晰')
  await phone.looks()
  await phone.tap('审核记录')
  await phone.sees('审核意见：营业执照不清晰')
  await phone.looks()
  await phone.page.goBack()
  await phone.looks()
  await phone.page.goBack()
  await phone.looks()
  await phone.page.getByRole('button', { name: '认证加入记录' }).click()
  await phone.looks()
  await phone.tap('重新提交')
  await phone.looks()
  await fill('备注', '已重新扫描')
  await phone.tap('重 新 提 交')
  await phone.sees('已提交，等待审核')
  await review('yes')

  await comeBack()
  await phone.tap('岚川晚晴机电有限公司')
  await phone.tap('开通业务')
  await phone.looks()
  await phone.tap('我要投标')
  await phone.tap('确认信息,下一步')
  await phone.looks()
  await phone.tap('添加')
  await phone.type('请输入名称', '岚川城投')
  await phone.tap('搜索')
  await phone.tap('岚川城投电子采购平台')
  await phone.tap('确定')
  await phone.looks()
  await phone.tap('下一步')
  await phone.looks()
  await tick('供应商品类')
  await tick('国民经济分类')
  await phone.tap('提交审核')
  await phone.sees('请阅读并同意所有协议！')
  await phone.page.getByLabel('我同意并遵守').check()
  await phone.tap('提交审核')
  await phone.sees('等待审核')
  await review('yes')

  await comeBack()
  await phone.tap('岚川城投电子采购平台')
  await phone.tap('供应商')
  await phone.isOn('packages_main/pages/tabbar/index')
  const kept = await phone.page.evaluate(() => JSON.stringify(localStorage) + location.href)
  expect(await phone.page.evaluate(() => localStorage.getItem('qk_identity'))).toBe('"supplierSystem"')
  expect([kept, phone.platform.log].some((traces) => JSON.stringify(traces).includes(DEMO_PASSWORD))).toBe(false)
})
