import { groupBy, mapValues } from 'es-toolkit'
import { ref, shallowRef } from 'vue'
import { useLoad } from '@/components/loading/useLoad'
import { findAllMenus } from '@/domain/services/dictionaries'
import { acceptedList } from '@/server/accepted'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import { saasUserApi } from '@/server/api/saasUserApi'
import { once } from '@/values'

/** What narrows the lists of a supervisor. The texts have a key once something was typed. */
interface SupervisionFilter {
  purchaseModeId: string
  purchaseProjectType: string
  /** The ids of purchasing units. */
  tendererNames: string[]
  external: string
  bidSectionName?: string
  bidSectionCode?: string
  purchaseProjectName?: string
  purchaseProjectCode?: string
}

export const emptyFilter = (): SupervisionFilter => ({
  purchaseModeId: '',
  purchaseProjectType: '',
  tendererNames: [],
  external: '',
})

export interface Choice {
  code: string
  name: string
}
export const ALL: Choice = { code: '', name: '全部' }

/** A unit whose purchases this person may see. */
interface Unit {
  dataId: string
  dataName: string
  dataType: string
}

interface Choices {
  domains: Choice[]
  types: Choice[]
  units: Unit[]
}

async function fetchChoices(): Promise<Choices> {
  const [domains, types, units] = await Promise.all([
    acceptedList(saasPurchaseRuleApi.purchaseGetValidAllList<{ id: string; tradeDomainName: string }[]>()),
    findAllMenus('specialty_category'),
    acceptedList(saasUserApi.corpList<Unit[]>({ dataPrivilegeCode: 'projectSuperviseForProxy' })),
  ])
  return {
    domains: domains.map(({ id, tradeDomainName }) => ({ code: id, name: tradeDomainName })),
    types: [ALL, ...types.map(({ id, dictName }) => ({ code: id, name: dictName }))],
    units,
  }
}

/** The filter of a supervisor's lists. At first it holds all units, so the lists wait until these are known. */
export function useSupervisionFilter() {
  const choices = shallowRef<Choices>()
  const filter = ref(emptyFilter())

  const known = once(async () => {
    const loaded = await fetchChoices()
    choices.value = loaded
    filter.value.tendererNames = loaded.units.map(({ dataId }) => dataId)
    const [first] = loaded.domains
    if (first) chooseDomain(first.code)
    return loaded
  })

  /** The field of trade is not sent. It only decides which purchase methods there are to choose from. */
  const domain = ref('')
  const methods = useLoad(async () => {
    const { value: tradeDomainId } = domain
    if (!tradeDomainId) return []
    type Method = { id: string; purchasingMethodName: string }
    const call = saasPurchaseRuleApi.getTradeAndCrospondingPurchasing<Method[]>({ tradeDomainId })
    return (await acceptedList(call)).map(({ id, purchasingMethodName }) => ({ code: id, name: purchasingMethodName }))
  })
  function chooseDomain(tradeDomainId: string) {
    domain.value = tradeDomainId
    void methods.startOver()
  }

  /** The filter as the lists send it. */
  async function toQuery() {
    const { units } = await known()
    const { bidSectionName, purchaseProjectName, tendererNames } = filter.value
    const chosen = units.filter(({ dataId }) => tendererNames.includes(dataId))
    const dataPrivilege = mapValues(
      groupBy(chosen, ({ dataType }) => dataType),
      (ofType) => ofType.map(({ dataId }) => dataId),
    )
    return { ...filter.value, dataPrivilege, bidSectionName, purchaseProjectName, purchaseProjectManagerName: '' }
  }

  return { filter, choices, known, domain, methods, chooseDomain, toQuery }
}
