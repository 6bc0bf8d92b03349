import { accepted, acceptedList } from '@/server/accepted'
import { saasDictApi } from '@/server/api/saasDictApi'
import type { ResponseEnvelope } from '@/server/request'
import { stored } from '@/session'

interface DictionaryEntry {
  id: string
  dictCode: string
  dictName: string
  children?: DictionaryEntry[]
}

interface District {
  code: string
  name: string
  children?: District[]
}

const askForIndustries = () =>
  saasDictApi.circleFindAllByDictTypeCodeOfCenter<DictionaryEntry[]>({ dictTypeCode: 'industry_category' })

/** The industries as a tree. */
export const getCurrentIndustryList = () => acceptedList(askForIndustries())

/** The same, asked for once a session. */
export const getIndustryList = onceASession('industryList', askForIndustries)

/** The regions as a tree, asked for once a session. */
export const circleFindAllByType = onceASession('regionList', () =>
  saasDictApi.circleFindAllByType<District[]>({ type: 3 }),
)

function onceASession<Row>(key: string, call: () => Promise<ResponseEnvelope<Row[]>>): () => Promise<Row[]> {
  const place = stored<Row[]>(key)
  return async () => {
    const kept = place.get()
    if (Array.isArray(kept) && kept.length) return kept
    const rows = await acceptedList(call())
    try {
      place.set(rows)
    } catch {
      // If the phone's storage is full, the list is asked for again next time.
    }
    return rows
  }
}

export const getDistrictNameByCode = async (code: string): Promise<string> =>
  (await accepted(saasDictApi.getDistrictNameByCode<string>({ code }))) ?? ''

/** Currencies with their units. */
export const findMultiCurrencyListByUnit = (dictTypeCode: string) =>
  acceptedList(saasDictApi.circleFindAllByDictTypeCode<DictionaryEntry[]>({ dictTypeCode }))

/** The classes of projects, such as works and supplies. */
export const getProjectClassification = () => findMultiCurrencyListByUnit('dornhal_puchase_type')

/** A dictionary of the purchase catalogue, with further filters where the caller has some. */
export const findAllMenus = (dictTypeCode: string, filters: object = {}, identity?: string | null) =>
  acceptedList(saasDictApi.findAllMenus<DictionaryEntry[]>({ dictTypeCode, ...filters }, { identity }))

/** What lies below one entry of such a dictionary. */
export async function findDescendantMenuByID(dictTypeCode: string, filters: object = {}): Promise<DictionaryEntry[]> {
  const call = saasDictApi.findDescendantMenuByID<DictionaryEntry[]>({ dictTypeCode, ...filters })
  const answered = call.catch(() => {
    throw new Error('error:findDescendantMenuByID')
  })
  return acceptedList(answered, 'not success:findDescendantMenuByID')
}

/** The project types, which are the top of the specialities. */
const PROJECT_TYPES = { dictTypeCode: 'specialty_category', parentId: '0' }

export async function fetchProjectTypeOptions(identity?: string | null) {
  const entries = await acceptedList(saasDictApi.findAllMenus<DictionaryEntry[]>(PROJECT_TYPES, { identity }))
  return entries.map(({ dictName, id, dictCode }) => ({ name: dictName, id, code: dictCode }))
}

/** The project types as the portal of a platform tells them to everybody, without a login. */
export const apiDictTypeCodeByParentId = (server: string) =>
  acceptedList(saasDictApi.getDictTypeCodeByParentId<DictionaryEntry[]>(PROJECT_TYPES, { server }))
