import { fileURLToPath } from 'node:url'
import { expect, it } from 'vitest'
import { usePhone } from './app'

const phone = usePhone()
const PICTURE = fileURLToPath(new URL('../simulator/files/licence.png', import.meta.url))
const opinion = () => phone.page.getByPlaceholder('填写理由').filter({ visible: true })

/** Writes an opinion on a todo, and sends it when the server knows the login no longer. */
async function lapseWhileDeciding() {
  await phone.comeHome()
  await phone.tap('消息')
  await phone.tap('滨江新城综合管廊工程机电安装标段招标公告')
  await phone.tap('不通过')
  await opinion().fill('附件缺少盖章页')
  await phone.looks()
  await phone.page.evaluate(() => localStorage.setItem('qk_token', '"lapsed"'))
  await phone.tap('提交')
  await phone.tap('确认')
}

it('somebody else starts over, and nothing of the person before is left', async () => {
  await lapseWhileDeciding()
  await phone.logIn(undefined, '13900000003')
  await phone.isOn('packages_info/pages/subject-manage/subject-manage')
  expect(await phone.page.locator('.screen').count()).toBe(2)
  expect(await phone.page.evaluate(() => localStorage.getItem('qk_identity'))).toBeNull()
})

it('whoever logs in again after a lapse finds their opinion where they wrote it, and can send it', async () => {
  await lapseWhileDeciding()
  await phone.logIn()
  await phone.isOn('packages_project/pages-dealt/pass-page/pass-page')
  expect(await opinion().inputValue()).toBe('附件缺少盖章页')
  await phone.tap('提交')
  await phone.sees('提交成功')
  await phone.isOn('packages_main/pages/tabbar/dealt')
})

it('a form on the road from the login outlasts a lapse, with all that was typed', async () => {
  const { page } = phone
  const name = page.getByLabel('真实姓名').filter({ visible: true })
  await phone.logIn(undefined, '13900000007')
  await phone.tap('立即认证')
  await name.fill('苏晚晴')
  await page.getByLabel('证件号码').filter({ visible: true }).fill('429099199005120347')
  const asked = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '上传证件照片' }).filter({ visible: true }).click()
  await (await asked).setFiles(PICTURE)
  await phone.looks()
  await page.evaluate(() => localStorage.setItem('qk_token', '"lapsed"'))
  await phone.tap('立即认证')
  await phone.isOn('packages_info/pages/user-login/login')
  await phone.looks()

  await phone.logIn(undefined, '13900000007')
  await phone.isOn('packages_info/pages/certification/certification-info')
  expect(await name.inputValue()).toBe('苏晚晴')
  await phone.tap('立即认证')
  await phone.sees('等待审核')
})
