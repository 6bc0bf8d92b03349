import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import joint from '../announcement-file-together/invitation-file-together-approve'
import letter from './bid-invite-letter'

const supplier = { inviteUnitName: '甲公司', replyStatus: null }
const section = {
  bidSectionId: '91',
  needBidbond: '1',
  bidBondChargeType: 2,
  bidBondAmount: 250,
  inviteLetterUnits: [supplier],
}
const view = { releaseForm: 1, inviteLetterBids: [section] }

it.each([
  [{ purchaseMode: '21' }, ['CG-0085', 'CG-0084'], 3],
  [{ purchaseMode: '1', qualificationExaminationType: '1', projectStage: '2' }, ['CG-0081', 'CG-0086'], 1],
  [{ purchaseMode: '1', qualificationExaminationType: '1', projectStage: '3' }, ['CG-0081', 'CG-0082'], 2],
  [{ purchaseMode: '7' }, ['CG-0081', 'CG-0083'], 3],
])('a letter of %j is read by the forms %j', async (purchase, forms, stage) => {
  const { sent } = await openRecord(letter, { businessId: '7', ...purchase }, { view })
  const asked = sent.filter(({ path }) => path.endsWith('getListByStageId')).map(({ data }) => data)
  expect(asked.map(({ formCode }) => formCode)).toEqual(forms)
  expect(asked[0].stage).toBe(stage)
})

it.each([
  ['true', true],
  ['false', false],
])('names the tags of suppliers where they are invited by tags: %s', async (isUseTag, isNamed) => {
  const { tap, shown } = await openRecord(letter, { businessId: '7', purchaseMode: '1', isUseTag }, { view })
  await tap('邀请函信息')
  expect('标签名称' in shown()).toBe(isNamed)
})

it('shows a letter alone without its text where the form tells all, and with its file all that belongs to it', async () => {
  const tabsOf = async (screen: typeof letter) => {
    const { page, tap, shown } = await openRecord(
      screen,
      { businessId: '7', purchaseMode: '1' },
      { view, listHistory: [], queryTenderDocInfoByNoticeId: [{ fileName: '招标文件' }] },
    )
    await tap('邀请函信息')
    expect(shown()).toMatchObject({ 是否同意邀请: '未回复', 保证金比例: '2.5%' })
    return page.findAll('[role=tab]').map((tab) => tab.text())
  }
  expect(await tabsOf(letter)).toEqual(['项目概况', '邀请函信息', '历史邀请函'])
  expect(await tabsOf(joint)).toEqual(['项目概况', '邀请函信息', '邀请函内容', '历史邀请函', '文件信息'])
})
