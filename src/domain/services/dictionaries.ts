import { accepted, acceptedList } from '@/server/accepted'
import { inviteLetterDictApi } from '@/server/api/inviteLetterDictApi'
import { lookupApi } from '@/server/api/lookups'
import { processControlApi } from '@/server/api/processControlApi'
import { publicSearchApi } from '@/server/api/publicSearchApi'
import type { Reply } from '@/server/request'
import { stored } from '@/session'
import { askList, portFailure } from './ask'

export interface DictionaryEntry {
  id: string
  dictCode: string
  dictName: string
  children?: DictionaryEntry[]
}

export interface District {
  code: string
  name: string
  children?: District[]
}

const industries = () => lookupApi.circleFindAllByDictTypeCode<DictionaryEntry[]>({ dictTypeCode: 'industry_category' })

/** The industries as a tree, fresh from the platform. */
export const getCurrentIndustryList = () => acceptedList(industries())

/** The same, asked for once a session. */
export const getIndustryList = once('industryList', industries)

/** The regions as a tree, asked for once a session. */
export const circleFindAllByType = once('regionList', () => lookupApi.circleFindAllByType<District[]>({ type: 3 }))

function once<Row>(key: string, call: () => Promise<Reply<Row[]>>): () => Promise<Row[]> {
  const place = stored<Row[]>(key)
  return async () => {
    const kept = place.get()
    if (Array.isArray(kept) && kept.length) return kept
    const rows = await askList(call())
    place.set(rows)
    return rows
  }
}

export const getDistrictNameByCode = async (code: string): Promise<string> =>
  (await accepted(lookupApi.getDistrictNameByCode<string>({ code }))) ?? ''

/** A dictionary of the purchase catalogue, with further filters where the caller has some. */
export const findAllMenus = (dictTypeCode: string, filters: object = {}, identity?: string | null) =>
  askList(processControlApi.findAllMenus<DictionaryEntry[]>({ dictTypeCode, ...filters }, '', identity))

/** What lies below one entry of such a dictionary. */
export async function findDescendantMenuByID(dictTypeCode: string, filters: object = {}): Promise<DictionaryEntry[]> {
  const call = processControlApi.findDescendantMenuByID<DictionaryEntry[]>({ dictTypeCode, ...filters })
  const answered = call.catch(() => {
    throw new Error('error:findDescendantMenuByID')
  })
  return askList(answered, 'not success:findDescendantMenuByID')
}

/** The project types, which are the top of the specialities. */
export async function fetchProjectTypeOptions(identity?: string | null) {
  const asked = { dictTypeCode: 'specialty_category', parentId: '0' }
  const entries = await acceptedList(processControlApi.findAllMenus<DictionaryEntry[]>(asked, '', identity))
  return entries.map(({ dictName, id, dictCode }) => ({ name: dictName, id, code: dictCode }))
}

/** The same as a platform tells everybody. */
export const apiDictTypeCodeByParentId = (server: string) =>
  askList(
    inviteLetterDictApi.getDictTypeCodeByParentId<DictionaryEntry[]>(
      { dictTypeCode: 'specialty_category', parentId: '0' },
      '',
      server,
    ),
  )

interface PurchasingMethod {
  id: string
  dictNodeCode: string
  purchasingMethodName: string
}

/** The purchasing methods of the operator's portal, named like dictionary entries. */
export async function getMorvanePurchaseTypeName(server: string) {
  const methods = await askList(publicSearchApi.getMorvanePurchaseTypeName<PurchasingMethod[]>({}, '', server))
  return methods.map((method) => ({ dictName: method.purchasingMethodName, ...method }))
}

/** The purchasing methods of the platform, all of them or those of a range. */
export async function getPurchaseServerOptions(purchasingMethodRange = '') {
  const call = lookupApi.getPurchasingMethodByPlatform<PurchasingMethod[]>({ purchasingMethodRange })
  const methods = await askList(call, portFailure('getPurchasingMethodByPlatform'))
  return {
    purchaseMethod: methods.map(({ id, dictNodeCode, purchasingMethodName }) => ({
      id,
      code: Number(dictNodeCode),
      name: purchasingMethodName,
    })),
  }
}
