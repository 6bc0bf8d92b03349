import { fileURLToPath } from 'node:url'
import { expect, it } from 'vitest'
import { DEMO_PASSWORD } from '../simulator/facts/people'
import { usePhone } from './app'

const phone = usePhone()
const HOME = 'packages_main/pages/tabbar/index'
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

/** Looks into another app, where the news has come that a review has ended. */
async function hear(pass: 'yes' | 'no', opinion?: string) {
  await review(pass, opinion)
  await phone.page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await phone.looks()
}

async function fillInName() {
  await phone.tap('立即认证')
  await phone.looks()
  await fill('真实姓名', '苏晚晴')
  await fill('证件号码', '429099199005120347')
  await upload('上传证件照片')
  await phone.tap('立即认证')
  await phone.sees('等待审核')
  await phone.looks()
}

async function fillInCompany(name: string, code: string) {
  await phone.tap('确认信息,下一步')
  await phone.looks()
  await fill('企业名称', name)
  await fill('社会信用代码', code)
  await choose('企业类型', '企业')
  await tick('行业分类')
  await choose('所在行政区', '岚川市', '高新区')
  await fill('企业通讯地址', '岚川市高新区创业路16号')
  await fill('注册.?资金.+', '500.15')
  await fill('联系电话', '13911113333')
  await fill('营业范围', '机电设备销售与安装')
  await upload('营业执照附件')
  await fill('姓名', '苏晚晴')
  await fill('证件号码', '429099199005120347')
  await upload('证件附件')
  await fill('账号名称', name)
  await fill('账号', '6217000202612230001')
  await fill('开户银行', '岚川商业银行高新支行')
  await phone.tap('提 交 审 核')
  await phone.sees('已提交，等待审核')
  await phone.looks()
}

async function applyAsSupplier() {
  await phone.tap('开通业务')
  await phone.tap('我要投标')
  await phone.tap('确认信息,下一步')
  await phone.tap('添加')
  await phone.type('请输入名称', '岚川城投')
  await phone.tap('搜索')
  await phone.tap('岚川城投电子采购平台')
  await phone.tap('确定')
  await phone.tap('下一步')
  await phone.looks()
  await tick('供应商品类')
  await tick('国民经济分类')
  await phone.tap('提交审核')
  await phone.sees('请阅读并同意所有协议！')
  await phone.page.getByLabel('我同意并遵守').check()
  await phone.tap('提交审核')
  await phone.sees('等待审核')
  await phone.looks()
}

it('a new user whose applications all pass at once becomes a supplier without a detour', async () => {
  await phone.register('13911113333')
  await phone.logIn(DEMO_PASSWORD, '13911113333')
  await fillInName()
  await hear('yes')
  await phone.tap('主体信息认证')
  await phone.looks()
  await fillInCompany('岚川晚晴机电有限公司', '91429099MA7E5T2Q8X')
  await hear('yes')
  await phone.tap('办理业务')
  await phone.looks()
  await applyAsSupplier()
  await phone.tap('完成')
  await phone.tap('选择平台')
  await phone.sees('等待审核')
  await phone.looks()
  await hear('yes')
  await phone.tap('选择平台')
  await phone.tap('岚川城投电子采购平台')
  await phone.tap('供应商')
  await phone.isOn(HOME)
  const kept = await phone.page.evaluate(() => JSON.stringify(localStorage) + location.href)
  expect(await phone.page.evaluate(() => localStorage.getItem('qk_identity'))).toBe('"supplierSystem"')
  expect([kept, phone.platform.log].some((traces) => JSON.stringify(traces).includes(DEMO_PASSWORD))).toBe(false)
  await phone.tap('项目')
  await phone.tap('标段进度')
  await phone.isOn('packages_project/pages/supplier-bidding-worker')
  await phone.sees('苏晚晴')
  await phone.sees('未支付')
  await phone.page.goBack()
  await phone.tap('消息')
  await phone.tap('城投大厦给排水设备检修保证金递交')
  await phone.tap('通过')
  await phone.tap('提交')
  await phone.sees('太好了，你完成了所有待办~')
})

it('a new user goes as far as the reviews allow, and hands in nothing twice though each answer gets lost', async () => {
  const HANDING_IN = ['/commitAuth', '/saveCorpBaseInfo', '/commitSubjectAuth', '/savePlatformCorpInfo']
  for (const address of HANDING_IN) phone.platform.tell(address, { lost: true })
  const COMPANY = '岚川晚晴物资有限公司'
  await phone.register('13911114444')
  await phone.logIn(DEMO_PASSWORD, '13911114444')
  await fillInName()
  await phone.tap('主体信息认证')
  await phone.looks()
  const isFilledIn = fillInCompany(COMPANY, '91429099MA7E5T2Q9Y')
  // It is kept before it is handed in. Whoever taps again means the same company.
  await phone.sees('服务器异常，error code:504')
  phone.platform.tell('/saveCorpBaseInfo', {})
  await phone.page.reload()
  await phone.tap('提 交 审 核')
  await isFilledIn
  await phone.page.goBack()
  await phone.sees('撤回')
  await phone.looks()
  await phone.page.goBack()
  await phone.sees('认证中')
  await phone.looks()
  // Below lies the login, where nobody who has logged in has anything to do.
  await phone.page.goBack()
  await phone.isOn(HOME)
  await phone.tap('我的')
  await phone.tap('点此认证')
  await phone.sees('等待审核')
  await phone.tap('稍后继续，返回')

  await hear('no', '营业执照不清晰')
  await phone.page.reload()
  await phone.tap('点此认证')
  await phone.tap('重新认证')
  await phone.tap('重新认证')
  await phone.sees('等待审核')
  await phone.looks()
  await review('yes')
  await phone.tap('稍后继续，返回')
  await phone.tap('点此查看')
  await phone.looks()
  await expect.poll(() => phone.page.getByText(COMPANY).filter({ visible: true }).count()).toBe(1)
  await phone.tap('重新提交')
  await phone.sees('审核意见：营业执照不清晰')
  await fill('备注', '已重新扫描')
  await phone.tap('重 新 提 交')
  await phone.sees('已提交，等待审核')
  await phone.looks()
  await hear('yes')
  await phone.tap('办理业务')
  await phone.looks()
  await applyAsSupplier()
  await phone.tap('认证加入记录')
  await phone.sees('岚川城投电子采购平台（供应商）')
  await phone.sees('待受理')
  await phone.page.goBack()
  await phone.sees('等待审核')
  await phone.looks()
  await hear('no')
  await applyAsSupplier()
  await phone.tap('完成')
  await phone.isOn(HOME)
})
