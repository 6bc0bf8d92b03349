import { dictionary, districts, supplierCategories, type Entry } from '../facts/dictionaries'
import { refuse, service, type Address, type Answer } from '../service'

const entries: Answer = ({ dictTypeCode }) => dictionary(dictTypeCode) ?? refuse(`没有字典 ${dictTypeCode}`)

const below: Answer = ({ dictTypeCode, parentId, id = parentId }) => {
  const all = dictionary(dictTypeCode) ?? refuse(`没有字典 ${dictTypeCode}`)
  return id === '0' ? all : flat(all).find((entry) => entry.id === id)?.children
}

/** The catalogue tells a single project type by its id alone. */
const byId: Answer = ({ id, ...query }, call) =>
  query.dictTypeCode
    ? below({ id, ...query }, call)
    : flat(dictionary('specialty_category')!).filter((one) => one.id === id)

const flat = (list: Entry[]): Entry[] => list.flatMap((entry) => [entry, ...flat(entry.children ?? [])])

const names = (list: Entry[], codes: string) =>
  flat(list)
    .filter(({ code }) => codes.split(',').includes(code))
    .map(({ name }) => name)
    .join(',')

/** The purchase catalogue is asked for under every identity. */
const CATALOGUE = 'platformDictConfig/purchaseCatalogue'

const declared: Record<Address, Answer> = {
  'GET /saas-dict/common/dictConfig/circleFindAllByDictTypeCode': entries,
  'GET /saas-dict/noauth/common/dictConfig/bitchFindNameByDictTypeCodeDictCode': ({ dictTypeCode, dictCodes }) =>
    names(dictionary(dictTypeCode) ?? [], dictCodes),

  [`POST /saas-dict/{p}/${CATALOGUE}/findAllMenus`]: ({ parentId, ...query }, call) =>
    parentId ? below({ ...query, parentId }, call) : entries(query, call),
  [`POST /saas-dict/{p}/${CATALOGUE}/getByProjectTree`]: below,
  [`POST /saas-dict/trans/${CATALOGUE}/findAllTransMenus`]: entries,
  [`POST /saas-dict/common/${CATALOGUE}/getDictTypeCodeByParentId`]: below,
  [`POST /saas-dict/noauth/${CATALOGUE}/getDictTypeCodeByParentId`]: byId,

  'GET /saas-dict/common/districtQuery/circleFindAllDistrictByType': () => districts,
  'GET /saas-dict/common/districtQuery/getDistrictNameByCode': ({ code }) => names(districts, code),
  'POST /saas-dict/center/districtConfig/findAllDistrictConfigCenter': () => districts,

  /** Without a service in their address, the dictionaries of the centre answer in their own way. */
  'GET /common/dictConfig/circleFindAllByDictTypeCode': (query, call) => ({ list: entries(query, call) }),
  'GET /common/districtQuery/circleFindAllDistrictByType': () => districts,
  'POST /mervo-catagory/main/catagorystore_tree': () => Response.json({ msg: 'success', data: supplierCategories }),
}

export default service('/api', declared)
