import type { Component } from 'vue'
import { codes } from '@/domain/codes'
import { blocks, exactCode, time, type Row } from '@/records'
import { recordIfAccepted } from '@/server/accepted'
import { saasBusinessSettingApi } from '@/server/api/saasBusinessSettingApi'
import { isPresent } from '@/values'

/** Shared by published records, above all by those of an award. */

/** Whether the platform makes a PDF of what is published. */
export const getPreparation = () =>
  recordIfAccepted(saasBusinessSettingApi.getByTenantIdBill<{ generatePdf?: boolean }>({}))

const NATURES = codes([1, '正常公告'], [2, '变更公告'])

/** The earlier notices or letters. Each opens in a drawer, on the same screen. */
export const earlierNotices = <Notice extends { id: string; releaseTime?: number }>(
  kind: '公告' | '邀请函',
  notices: Notice[] | undefined,
  [name, nature]: [name: keyof Notice & string, nature: keyof Notice & string],
  screen: Component,
) =>
  blocks(
    `历史${kind}`,
    notices,
    [
      [`${kind}名称`, name],
      [`${kind}性质`, nature, exactCode(NATURES)],
      ['发布时间', 'releaseTime', time],
    ],
    { details: { title: `历史${kind}`, screen, props: ({ id }) => ({ noticeId: id }) } },
  )

export interface EarlierVersion {
  id: string
  bidSectionName?: string
  noticeName?: string
  /** 0 is the first version. */
  changeTimes?: number
  issueTime?: number
}

const nature = (changes?: number) => isPresent(changes) && (Number(changes) > 0 ? '变更公告' : '正常公告')

/** The earlier versions. Each opens in a drawer, on the same screen. */
export const earlierVersions = (
  versions: EarlierVersion[] | undefined,
  title: string,
  screen: Component,
  [name, natureLabel]: [name: Row<EarlierVersion>, nature: string] = [['公告名称', 'noticeName'], '公告性质'],
) =>
  blocks('历史公告', versions, [name, [natureLabel, 'changeTimes', nature], ['发布时间', 'issueTime', time]], {
    details: { text: '查看详情', title, screen, props: ({ id }) => ({ noticeId: id }) },
  })
