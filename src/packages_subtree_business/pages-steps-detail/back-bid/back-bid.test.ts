import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord'
import { session } from '@/session'
import finalRoundOffer from './finalRoundOffer'

it('opens the tapped file of a last round of quotes, by its present address', async () => {
  const group = (mark: string) =>
    ['甲.pdf', '乙.pdf'].map((fileName) => ({ fileName, downLoadUrl: `/${mark}-${fileName}` }))
  let asked = 0
  const answers = { getAuditingQuote: { fileId: '7' }, generatorDownloadInfo: () => group(String(++asked)) }
  const { page } = await openRecord(finalRoundOffer, { businessId: '9' }, answers)
  await page.findAll('.file-row button').at(-1)!.trigger('click')
  await expect.poll(() => session.viewerUrl.get()).toContain(encodeURIComponent('/2-乙.pdf'))
})
