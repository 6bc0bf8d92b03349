import { expect, it } from 'vitest'
import { findOldestChromium } from '../scripts/chromium'
import { startPlatform } from '../simulator/server'
import { openOldPhone } from './oldPhone'

const program = findOldestChromium()

it.skipIf(!program)('phones of 2020 lead their person from the login to a decision', { timeout: 90_000 }, async () => {
  const platform = await startPlatform({ client: 'built' })
  const phone = await openOldPhone(program!)
  try {
    await phone.goto(platform.url)
    await phone.tap('短信登录')
    await phone.type('请输入您的手机号', '13900000001')
    await phone.type('请输入验证码', '123456')
    await phone.tap('登录')
    await phone.tap('同意并继续')
    await phone.tap('岚川城建投资集团有限公司')
    await phone.tap('岚川城投电子采购平台')
    await phone.isOn('packages_main/pages/tabbar/index')
    await phone.tap('消息')
    await phone.tap('滨江新城综合管廊工程机电安装标段招标公告')
    await phone.tap('通过')
    await phone.type('填写理由，最多输入255个字', '资料齐全')
    await phone.tap('提交')
    await phone.isOn('packages_main/pages/tabbar/dealt')
    expect(phone.errors).toEqual([])
  } finally {
    phone.close()
    await platform.close()
  }
})
