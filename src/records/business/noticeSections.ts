import type { VNodeChild } from 'vue'
import type { TableColumnInfo } from '@/components/rows/columns'
import { BIDDING_BY_MATERIAL, COMPETE_FORM, COMPETE_MODE, COMPETE_TYPE } from '@/domain/evaluation'
import { isCompete, type PurchaseFacts } from '@/domain/purchaseMode'
import { getProcessControlInfo } from '@/domain/services/processControl'
import type { FormField } from '@/forms/fields'
import type { FormProps } from '@/forms/form'
import { asFarAsTheyCome, blocks, byColumns, code, rows, sectionForm, unit, type ProjectFacts } from '..'
import { accepted, present } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

/** A bid section in a notice. It also has the fields of its form. */
export interface NoticeSection extends ProjectFacts {
  bidSectionId: string
  needBidbond?: string
  haveDoc?: number | string
  isNeedRegistration?: number
  competeType?: number
  competeRoundList?: { round: number; duration: number }[]
  materialDetailList?: object[]
}

/** The settings of a section that its form needs. */
interface SectionSettings {
  reckonPricestatus?: boolean
  isNeedRegistrationStatus?: boolean
  columns?: TableColumnInfo[]
}

/** The filters that the form of an online bidding names. */
const COMPETE_FILTERS = {
  competeFormFilter: code(COMPETE_FORM),
  competeModeFilter: code(COMPETE_MODE),
  competeTypeFilter: code(COMPETE_TYPE),
  roundNumberFilter: unit('轮'),
  durationFilter: unit('分钟'),
}

/** The settings of all sections, in their order. If those of one fail to load, the section shows without them. */
export const sectionSettings = (sections: NoticeSection[], purchase: PurchaseFacts) =>
  asFarAsTheyCome(sections.map((section) => settingsOf(section, purchase)))

async function settingsOf(section: NoticeSection, purchase: PurchaseFacts): Promise<SectionSettings> {
  const { bidSectionId, isNeedRegistration, competeType } = section
  if (isCompete(purchase)) {
    return {
      isNeedRegistrationStatus: needsRegistration(isNeedRegistration),
      columns: competeType === BIDDING_BY_MATERIAL ? present(await materialColumns(bidSectionId)) : undefined,
    }
  }
  const settings = await getProcessControlInfo(bidSectionId)
  // Where the platform refuses to tell, the section shows all that it has.
  return {
    reckonPricestatus: !settings || isOne(settings.reckonPricePublicity),
    isNeedRegistrationStatus: !settings || needsRegistration(settings.isNeedRegistration),
  }
}

const needsRegistration = (code: unknown) => [1, 2].includes(Number(code))

/** The columns of a section's materials. */
export async function materialColumns(bidSectionId?: string): Promise<TableColumnInfo[] | undefined> {
  if (!bidSectionId) return undefined
  const ask = purchaseExecuteApi.getMaterialDetailFormByBidSectionId<{ columnInfos?: TableColumnInfo[] }>
  return (await accepted(ask({ bidSectionId })))?.columnInfos
}

/** The card of one section: its form, and its materials where they are bid for. */
export function noticeSection(
  section: NoticeSection,
  fields: FormField[] | undefined,
  { columns, ...settings }: SectionSettings = {},
  {
    filters,
    options,
    purchase,
    materials = '',
    below,
  }: Pick<FormProps, 'filters' | 'options'> & {
    purchase: PurchaseFacts
    /** A heading for them. */
    materials?: string
    below?: () => VNodeChild
  },
): VNodeChild {
  const { needBidbond, haveDoc, competeRoundList, materialDetailList } = section
  const rounds = () =>
    competeRoundList?.length
      ? competeRoundList.map(({ round, duration }) =>
          rows('', { duration }, [[`第${round}轮竞价时长`, 'duration', unit('分钟')]]),
        )
      : '--'
  return sectionForm(section, fields, {
    filters: { ...COMPETE_FILTERS, ...filters },
    options: {
      ...settings,
      ...options,
      ...(!isCompete(purchase) && { bidBondStatus: needBidbond, haveDocStatus: String(haveDoc) === '0' }),
    },
    slots: {
      competeRoundList: rounds,
      default: () => [
        columns && !!materialDetailList?.length && blocks(materials, materialDetailList, byColumns(columns)),
        below?.(),
      ],
    },
  })
}
