import { ref, shallowRef } from 'vue'
import { askForFiles } from '@/components/files/listFiles'
import { onSecondChance } from '@/kit'
import { acceptedList, listIfAccepted } from '@/server/accepted'
import { dataStatisticsApi } from '@/server/api/dataStatisticsApi'
import { session, stored } from '@/session'

/** A company that the platform's organisation supervises. */
export interface RegulatedCompany {
  companyName: string
  companyCode: string[]
  logoPathId?: string
  logoShowStatus?: boolean
  /** There are warnings about it that nobody has handled yet. */
  hasUnhandledData?: boolean
}

/** Addresses of the companies' logos, by the id of their file group. */
const iconList = stored<Record<string, string>>('iconList')
/** The companies of the last visit and their platform. They show until the new ones have come. */
const keptCompanies = stored<{ platform?: string; companies: RegulatedCompany[] }>('regulatedCompanies')

/**
 * The companies, and later their logos. If something fails to load, the old one stays, and the next chance tries again.
 */
export function useCompanies() {
  const before = keptCompanies.get()
  const isKnown = before?.platform === session.baseUrl.get()
  const companies = shallowRef((isKnown && before?.companies) || [])
  const logos = shallowRef(iconList.get() ?? {})
  /** True until the first answer. */
  const isAwaited = ref(!isKnown)

  async function load(withLogos = !iconList.get()) {
    const platform = session.baseUrl.get()
    const supervised = await acceptedList(dataStatisticsApi.getRegulateCompany<RegulatedCompany[]>({})).finally(
      () => (isAwaited.value = false),
    )
    if (platform !== session.baseUrl.get()) return
    companies.value = supervised
    keptCompanies.set({ platform, companies: supervised })
    if (withLogos && supervised.length) loadLogos().catch(() => {})
  }
  /** Loads the logos. If that fails, the old ones stay. */
  async function loadLogos() {
    const addresses: Record<string, string> = {}
    for (const { logoPathId: pathId } of companies.value) {
      const [logo] = pathId && !addresses[pathId] ? await listIfAccepted(askForFiles({ pathId })) : []
      if (pathId && logo) addresses[pathId] = logo.downLoadUrl
    }
    logos.value = addresses
    iconList.set(addresses)
  }
  let hasFailed = false
  const refresh = (withLogos?: boolean) =>
    void load(withLogos).then(
      () => (hasFailed = false),
      () => (hasFailed = true),
    )
  onSecondChance(() => hasFailed && refresh())
  return { companies, logos, isAwaited, load, refresh }
}
