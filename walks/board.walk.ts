import { it } from 'vitest'
import { usePhone } from './app'
import { openScreen } from './openScreen'

const phone = usePhone()
const BOARD = '/packages_project/pages-database/data-statistics'
const QUERY = '/packages_project/pages-database/data-query'

it('a ring outlasts a keyboard on a later screen, and opens what a slice that a finger taps consists of', async () => {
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
  await phone.looks()
  await openScreen(page, QUERY)
  for (const height of [500, 844]) {
    await page.setViewportSize({ width: 390, height })
    await phone.looks()
  }
  await page.goBack()

  const ring = page.locator('.qk-card', { hasText: '交易中心目录数量与金额汇总' }).locator('svg').first()
  await ring.scrollIntoViewIfNeeded()
  await phone.looks()
  const { x, y, width, height } = (await ring.boundingBox())!
  await page.touchscreen.tap(x + width / 2 + height * 0.31, y + height / 2)
  await page.getByText('二级分类汇总表').waitFor()
  await context.close()
})

it('keys reach the columns of a chart that only a swipe would show, with their figures', async () => {
  await phone.logIn(undefined, '13900000005')
  await phone.tap('数据看板')
  await phone.tap('各采购方式项目发布金额')
  const chart = phone.page.getByRole('dialog').getByRole('img', { name: /单一来源 / })
  const [, last] = (await chart.getAttribute('aria-label'))!.split('单一来源 ')
  for (let column = 0; column < 9; column++) await chart.press('ArrowRight')
  await chart.getByText(last!, { exact: true }).waitFor()
})

it('each column of a chart has its name, also with large type on a narrow phone', async () => {
  await phone.page.setViewportSize({ width: 320, height: 640 })
  await phone.logIn(undefined, '13900000005')
  await phone.tap('数据看板')
  await phone.page.evaluate(() => (document.documentElement.style.fontSize = '200%'))
  await phone.tap('各采购方式项目发布金额')
  const chart = phone.page.getByRole('dialog').getByRole('img', { name: /单一来源 / })
  const columns = (await chart.getAttribute('aria-label'))!.split('、').slice(0, 5)
  for (const column of columns) await chart.getByText(column.split(' ')[0]!, { exact: true }).waitFor()
})
