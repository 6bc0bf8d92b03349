import { expect, it } from 'vitest'
import { SCREENS } from '../src/app/names'
import { usePhone } from './app'

const phone = usePhone()
const ENTRY = '/pages/index'
const addresses = Object.entries(SCREENS)
  .flatMap(([folder, names]) => Object.keys(names).map((name) => `/${folder}/${name}`))
  .filter((address) => address !== ENTRY)

it('every address opens, survives a reload and leads back', { timeout: 240_000 }, async () => {
  await phone.comeHome()
  const faults: string[] = []
  const waiting = [...addresses]

  async function visitSome() {
    const page = await phone.page.context().newPage()
    page.on('pageerror', (error) => faults.push(`${page.url()}: ${error.message}`))
    for (let address = waiting.pop(); address; address = waiting.pop()) {
      await page.goto('about:blank')
      await page.goto(`${phone.platform.url}/#${address}`)
      const drawn = page.locator('.screen > :not(.screen-loading)').filter({ visible: true }).first()
      await drawn.waitFor()
      await page.reload()
      await drawn.waitFor()
      const back = page.getByRole('button', { name: '返回' }).filter({ visible: true }).first()
      if (!(await back.isVisible())) continue
      // A screen that leads on by itself may take the button with it.
      await back.click({ timeout: 5000 }).catch(() => {})
      await page.waitForFunction((left) => location.hash.split('?')[0] !== `#${left}`, address)
    }
  }
  await Promise.all(Array.from({ length: 6 }, visitSome))
  expect(faults).toEqual([])
})
