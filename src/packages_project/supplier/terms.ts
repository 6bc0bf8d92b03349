import type { VNodeChild } from 'vue'
import type { TableColumnInfo } from '@/components/rows/columns'
import { COMPETE_FORM, COMPETE_MODE, COMPETE_TYPE } from '@/domain/evaluation'
import {
  blocks,
  byColumns,
  card,
  code,
  figure,
  inside,
  inWan,
  minute,
  recordScreen,
  rows,
  unit,
  yuan,
  type DetailPageParams,
  type Row,
} from '@/records'
import { acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

/** Yes or no, also as the texts "1" and "0". */
type Flag = boolean | number | string

/** The terms of a bid section, in an announcement or an invitation letter. */
export interface Terms {
  bidSectionId?: string
  bidSectionName?: string
  bidSectionCode?: string
  /** The start of an online bidding; for all others the deadline, which is also the opening. */
  bidEndTime?: number
  clarifyEndTime?: number
  /** 1: the documents are sold. */
  zbwjIsSell?: number
  docGetStartTime?: number
  docGetEndTime?: number
  docPrice?: number
  tenderGetAddress?: string
  bidOpenAddress?: string
  biddingScope?: string
  qualificationRequirement?: string
  /** 1: the estimate is published. */
  reckonPricePublicity?: number
  reckonPrice?: number
  allowUnionEnterprise?: Flag
  /** What companies that bid together have to fulfil. */
  unionEcterpriseReson?: string
  /** Days. */
  protocolTerm?: number

  competeType?: number
  competeForm?: number
  competeMode?: number
  roundNumber?: number
  competeInterval?: number
  competeRoundList?: { round: number; duration: number }[] | null
  competeDuration?: number
  setDelay?: Flag
  delayDuration?: number
  setStartPrice?: Flag
  startPrice?: number
  setRange?: Flag
  priceRange?: number
  materialDetailList?: object[] | null
}

/** The rows about online bidding. Announcements and letters have the number of rounds in different fields. */
export const competeRows = (
  { competeRoundList, competeType, setDelay, setStartPrice }: Terms,
  { hasRounds, hasInterval, agreement }: { hasRounds: boolean; hasInterval: boolean; agreement?: Row<Terms> },
): Row<Terms>[] => [
  ['竞价开始时间', 'bidEndTime', minute],
  ['竞价类型', 'competeType', code(COMPETE_TYPE)],
  ['竞价形式', 'competeForm', code(COMPETE_FORM)],
  ['竞价方式', 'competeMode', code(COMPETE_MODE)],
  agreement,
  hasRounds && ['轮次', 'roundNumber'],
  hasInterval && ['每轮竞价间隔时间', 'competeInterval', unit('分钟')],
  ...(hasRounds ? (competeRoundList ?? []) : []).map(({ round, duration }): Row<Terms> => [
    `第${round}轮竞价时长（分钟）`,
    () => figure(duration),
  ]),
  !hasRounds && [
    '竞价时长（分钟）',
    ({ competeDuration }) => figure(competeDuration ?? competeRoundList?.map(({ duration }) => duration).join('、')),
  ],
  isOne(setDelay) && ['延时时长（分钟）', 'delayDuration'],
  isOne(competeType) && isOne(setStartPrice) && ['起始价(元)', 'startPrice', yuan],
]

export const estimate = ({ reckonPricePublicity }: Terms): Row<Terms> =>
  isOne(reckonPricePublicity) && ['概算价（万元）', 'reckonPrice', inWan]

/** Years of 365 days, to two places that are never rounded up. */
export const years = (days?: number) => Math.floor(((days ?? 0) * 100) / 365) / 100

/** The columns that a section has for its materials. */
export const getColumns = async (bidSectionId?: string) =>
  (
    await acceptedAnyway(
      purchaseExecuteApi.getMaterialDetailForm<{ columnInfos?: TableColumnInfo[] } | null>({ bidSectionId }),
    )
  )?.columnInfos ?? []

/** The materials of a section. Each section loads its own. */
const materials = recordScreen({
  approval: 'none',
  record: ({ bidSectionId }) => getColumns(bidSectionId),
  view: (columns, _, { list }: DetailPageParams<{ list: object[] }>) =>
    blocks('物料明细', list ?? [], byColumns(columns)),
})

/** The card of a section, with its materials at the end. */
export const termsCard = (
  title: string,
  terms: Terms,
  list: Row<Terms>[],
  { bidSectionId = terms.bidSectionId, hasMaterials }: { bidSectionId?: string; hasMaterials?: boolean },
): VNodeChild =>
  card(title, [
    rows('', terms, list),
    !!hasMaterials &&
      !!terms.materialDetailList?.length &&
      inside(materials, { bidSectionId, list: terms.materialDetailList }),
  ])
