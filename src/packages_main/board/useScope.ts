import { computed, ref, shallowRef } from 'vue'
import { viewer } from '@/board/viewer'
import { useCompanies, type RegulatedCompany } from '@/portal/companies'
import { useStored } from '@/session/useStored'
import { once } from '@/values'

const SCOPES = [
  { code: 'all', name: '总览' },
  { code: 'one', name: '监管企业' },
] as const
type ScopeCode = (typeof SCOPES)[number]['code']

/**
 * The companies whose figures a tab shows. Supervisors see all companies or one of them, if they have the right to;
 * everybody else sees their own.
 */
export function useScope(rights: Record<ScopeCode, string>, changed: () => void) {
  const who = useStored(viewer)
  const { companies, logos, load, refresh } = useCompanies()
  const scope = ref<ScopeCode>('all')
  const company = shallowRef<RegulatedCompany>()

  const mayLookAt = (code: ScopeCode) => who.value.rights.includes(rights[code])
  const scopes = computed(() => (who.value.isSupervisor ? SCOPES.filter(({ code }) => mayLookAt(code)) : []))
  const isAll = computed(() => who.value.isSupervisor && scope.value === 'all')
  const isOne = computed(() => who.value.isSupervisor && scope.value === 'one')

  let list = once(load)

  /** Starts with the widest view that the person may have. */
  function begin() {
    if (!who.value.isSupervisor) return
    scope.value = mayLookAt('all') ? 'all' : 'one'
    company.value = undefined
    list = once(load)
    list().catch(() => {}) // `settle` asks again.
  }
  /** Chooses the first company if one is to be shown and none was chosen. */
  async function settle() {
    if (!isOne.value || company.value) return
    await list()
    company.value ??= companies.value[0]
  }
  function look(code: ScopeCode, which = companies.value[0]) {
    scope.value = code
    company.value = which
    changed()
  }
  return { who, companies, logos, refresh, scopes, scope, company, isAll, isOne, mayLookAt, begin, settle, look }
}
export type Scope = ReturnType<typeof useScope>
