import { expect, it } from 'vitest'
import { acceptedPage, wholeList } from './accepted'

const ROWS = [1, 2, 3, 4].map((id) => ({ id }))

/** Asks a platform that sends two rows a page at most. */
const ask = (totalCount: number | undefined, isRefused: (page: number) => boolean) =>
  acceptedPage(
    wholeList(
      async ({ pageNum = 1 }: { pageNum?: number }) =>
        isRefused(pageNum)
          ? { success: false, errMessage: '系统繁忙' }
          : { success: true, data: { list: ROWS.slice(2 * pageNum - 2, 2 * pageNum), totalCount } },
      { pageSize: 2 },
    ),
  )

it.each([4, undefined])('a list comes whole or not at all, with a total of %s', async (totalCount) => {
  expect(await ask(totalCount, () => false)).toEqual(ROWS)
  await expect(ask(totalCount, (page) => page > 1)).rejects.toThrow('系统繁忙')
})
