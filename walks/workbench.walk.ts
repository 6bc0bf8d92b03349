import { expect, it } from 'vitest'
import { usePhone } from './app'

const phone = usePhone()

/** One section of each kind of purchase. */
const SECTIONS = ['9011', '9021', '9031', '9041', '9071', '9081']

async function readsEveryStep(address: string) {
  const { page } = phone
  await page.evaluate((to) => (location.hash = to), address)
  const bench = page.locator(`.screen[data-route="${address.slice(1).split('?')[0]}"]`).last()
  const steps = bench.locator('nav > button:enabled')
  await steps.first().waitFor()
  for (const step of await steps.all()) {
    await step.click()
    await bench.locator('.record > *').first().waitFor()
    await expect.poll(() => bench.locator('.record-more').count()).toBe(0)
    const name = `${address} ${await step.innerText()}`
    expect([name, await bench.getByText(/未能加载|加载失败|undefined|NaN/).count()]).toEqual([name, 0])
  }
}

it('a purchaser goes from the project list through all steps of a project and its sections', async () => {
  await phone.comeHome()
  await phone.tap('项目')
  await phone.tap('项目进度')
  await phone.isOn('packages_project/pages/project-worker')
  for (const id of SECTIONS) {
    const project = id.slice(0, 3)
    await readsEveryStep(`/packages_project/pages/project-worker?purchaseProjectId=${project}&projectStage=3`)
    await readsEveryStep(`/packages_project/pages/bidding-worker?bidSectionId=${id}`)
  }
})

it('a supplier goes from the project list through all steps of the sections', async () => {
  await phone.logIn(undefined, '13900000003')
  for (const choice of ['岚川远岫机电设备有限公司', '岚川城投电子采购平台', '供应商', '项目', '标段进度'])
    await phone.tap(choice)
  await phone.isOn('packages_project/pages/supplier-bidding-worker')
  for (const id of SECTIONS) await readsEveryStep(`/packages_project/pages/supplier-bidding-worker?bidSectionId=${id}`)
})
