import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import { session } from '@/session'
import finalRoundOffer from './finalRoundOffer'
import report from './technic-report'

it.each([
  ['', ['甲.pdf', '乙.pdf']],
  [' without a name', [null, null]],
])('opens the tapped file%s of a last round of quotes, by its present address', async (_, names) => {
  const group = (mark: string) => names.map((fileName, index) => ({ fileName, downLoadUrl: `/${mark}-${index}.pdf` }))
  let asked = 0
  const answers = { getAuditingQuote: { fileId: '7' }, generatorDownloadInfo: () => group(String(++asked)) }
  const { page } = await openRecord(finalRoundOffer, { businessId: '9' }, answers)
  await page.findAll('.file-row button').at(-1)!.trigger('click')
  await expect.poll(() => Object.values(session.viewers.get() ?? {}).at(-1)).toContain(encodeURIComponent('/2-1.pdf'))
})

it.each([
  ['its attachments', { fileId: '7' }, [1, 0]],
  ['the document', { downLoadUrl: 'https://files.example/a.pdf' }, [0, 1]],
  [
    'the document, whose attachments are refused,',
    ({ fileType }: { fileType: unknown }) => (fileType ? { success: false } : { downLoadUrl: '/a.pdf' }),
    [0, 1],
  ],
  ['neither', null, [0, 0]],
])('shows of a report %s where that is all there is', async (_, ptFileCheck, shown) => {
  const { page } = await openRecord(report, { businessId: '9' }, { ptFileCheck })
  expect([page.findAll('.qk-upload').length, page.findAll('iframe').length]).toEqual(shown)
})

it('says why a report is refused, on which nobody can decide then', async () => {
  const refusal = { success: false, errMessage: '评标尚未结束' }
  const todo = { taskId: '7', businessId: '9', busType: 'bidEvaluationReport-approve' }
  const mine = { qryTaskForCurrentPerson: { status: 1, operable: true }, getProjectInfo: {}, qryTaskSetting: {} }
  const { page } = await openRecord(report, todo, { ...mine, ptFileCheck: refusal })
  expect(page.text()).toMatch(/评标尚未结束.*重新加载$/)
})
