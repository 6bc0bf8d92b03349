import { expect, it } from 'vitest'
import { SCREENS } from '../src/app/names'
import { usePhone } from './app'

const phone = usePhone()
const addresses = Object.entries(SCREENS).flatMap(([folder, names]) =>
  Object.keys(names).map((name) => `/${folder}/${name}`),
)

it('every address of the app opens, survives a reload and leads back', { timeout: 240_000 }, async () => {
  const faults: string[] = []
  const waiting = addresses.filter((address) => address !== '/pages/index')

  async function visitSome() {
    const page = await phone.page.context().newPage()
    page.on('pageerror', (error) => faults.push(`${page.url()}: ${error.message}`))
    for (let address = waiting.pop(); address; address = waiting.pop()) {
      await page.goto('about:blank')
      await page.goto(`${phone.platform.url}/#${address}`)
      await page.locator('.screen > *').first().waitFor()
      await page.reload()
      await page.locator('.screen > *').first().waitFor()
      const back = page.getByRole('button', { name: '返回' }).filter({ visible: true })
      if (!(await back.count())) continue
      await back.first().click()
      await page.waitForFunction(
        (left) => !location.hash.startsWith(`#${left}?`) && location.hash !== `#${left}`,
        address,
      )
    }
  }
  await Promise.all(Array.from({ length: 6 }, visitSome))
  expect(faults).toEqual([])
})
