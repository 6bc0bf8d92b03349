import { expect, it } from 'vitest'
import { usePhone } from './app'

const phone = usePhone()

it('a purchaser hands one todo over, lets others sign before the next, and passes a third: each leaves the list', async () => {
  await phone.comeHome()
  await phone.tap('消息')

  /** Screen readers read out what has the focus. */
  async function more(way: string) {
    await phone.tap('更多')
    await phone.page.locator('.van-action-sheet:focus').waitFor()
    await phone.tap(way)
  }
  const tick = (person: string) => phone.page.getByRole('checkbox', { name: person }).last().check()
  async function settle(title: string, act: () => Promise<void>) {
    const todos = phone.page.locator('.todo-card').getByText(`滨江新城综合管廊工程${title}`, { exact: true })
    await todos.first().waitFor()
    const count = await todos.count()
    await phone.looks()
    await todos.first().click()
    await act()
    await phone.isOn('packages_main/pages/tabbar/dealt')
    await expect.poll(() => todos.count()).toBe(count - 1)
  }

  await settle('机电安装标段招标公告', async () => {
    await more('转审')
    await phone.isOn('packages_project/pages-dealt/referral-page/referral-page')
    await phone.page.goBack()
    await phone.page.locator('.todo-more:focus').waitFor()
    await more('转审')
    await phone.tap('岚川城建投资集团有限公司')
    await phone.tap('财务部')
    await phone.looks()
    await tick('高敏言')
    await phone.tap('确定')
  })

  await settle('施工二标段组建评标委员会', async () => {
    await more('前加签')
    await phone.tap('通过方式')
    await phone.tap('或签')
    await phone.tap('确定')
    await phone.tap('添加用户分组')
    await phone.tap('添加')
    await tick('罗景行')
    await phone.tap('确定(1)')
    await phone.tap('提交')
  })

  await settle('机电安装标段招标文件', async () => {
    await phone.tap('同意')
    await phone.isOn('packages_project/pages-dealt/pass-page/pass-page')
    expect(phone.page.url()).toMatch(/pass-page\?taskId=\d+$/)
    await phone.page.getByRole('switch', { name: '是否后加签' }).click()
    await phone.tap('+选择')
    await tick('罗景行')
    await phone.tap('确定(1)')
    await phone.tap('提交')
  })
})
