import { expect, it } from 'vitest'
import { usePhone } from './app'
import { openScreen } from './openScreen'

const phone = usePhone()
const BOARD = '/packages_project/pages-database/data-statistics'

it('a slice that a finger taps opens what it consists of, which stays until it is left', async () => {
  await phone.logIn(undefined, '13900000004')
  await phone.tap('岚川市国有资本运营有限公司')
  await phone.tap('岚川城投电子采购平台')
  await phone.isOn('packages_main/pages/tabbar/index')

  const storageState = await phone.page.context().storageState()
  const context = await phone.page
    .context()
    .browser()!
    .newContext({ storageState, viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  await page.goto(phone.platform.url)
  await page.getByText('采购公告', { exact: true }).waitFor()
  await openScreen(page, BOARD)

  const ring = page.locator('.qk-card', { hasText: '交易中心目录数量与金额汇总' }).locator('svg').first()
  await ring.scrollIntoViewIfNeeded()
  await phone.looks()
  const { x, y, width, height } = (await ring.boundingBox())!
  await page.touchscreen.tap(x + width / 2 + height * 0.31, y + height / 2)
  await phone.looks()
  expect(await page.getByText('二级分类汇总表').isVisible()).toBe(true)
  await context.close()
})
