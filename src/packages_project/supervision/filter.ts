import { groupBy, mapValues } from 'es-toolkit'
import { ref, shallowRef } from 'vue'
import type { Choice } from '@/components/lists/choices'
import { startLoad } from '@/components/loading/useLoad'
import { findAllMenus } from '@/domain/services/dictionaries'
import { acceptedList } from '@/server/accepted'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import { saasUserApi } from '@/server/api/saasUserApi'
import { once } from '@/values'

/** The filter of a supervisor's lists. The texts are missing until something was typed. */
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

export const ALL: Choice = { code: '', name: '全部' }

/** A unit whose purchases this person may see. */
interface DataPrivilegeUnit {
  dataId: string
  dataName: string
  dataType: string
}

/**
 * The filter of a supervisor's lists. At first it holds all units, so the lists wait until these are known. Everything
 * else is only there to choose from.
 */
export function useSupervisionFilter() {
  const units = shallowRef<DataPrivilegeUnit[]>()
  const filter = ref(emptyFilter())

  const loadUnits = once(async () => {
    const loaded = await acceptedList(
      saasUserApi.corpList<DataPrivilegeUnit[]>({ dataPrivilegeCode: 'projectSuperviseForProxy' }),
    )
    units.value = loaded
    filter.value.tendererNames = loaded.map(({ dataId }) => dataId)
    return loaded
  })

  const types = startLoad(async () =>
    (await findAllMenus('specialty_category')).map(({ id, dictName }) => ({ code: id, name: dictName })),
  )

  /** The trade domain. It is not sent, and only limits the purchase methods to choose from. */
  const domain = ref('')
  const methods = startLoad(async () => {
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
  const domains = startLoad(async () => {
    const loaded = await acceptedList(saasPurchaseRuleApi.purchaseGetValidAllList())
    if (loaded[0]) chooseDomain(loaded[0].id)
    return loaded.map(({ id, tradeDomainName }) => ({ code: id, name: tradeDomainName }))
  })

  /** The filter as the lists send it. */
  async function toQuery() {
    const all = await loadUnits()
    const chosen = all.filter(({ dataId }) => filter.value.tendererNames.includes(dataId))
    const dataPrivilege = mapValues(
      groupBy(chosen, ({ dataType }) => dataType),
      (ofType) => ofType.map(({ dataId }) => dataId),
    )
    return { purchaseProjectManagerName: '', ...filter.value, dataPrivilege }
  }

  return { filter, units, loadUnits, types, domains, domain, methods, chooseDomain, toQuery }
}
