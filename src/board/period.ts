import { isEqual } from 'es-toolkit'
import dayjs from 'dayjs'
import { computed, ref, shallowRef } from 'vue'
import { onPullDown } from '@/kit'
import { timeNow } from '@/server/api/serverTime'

export interface Period {
  startTime: number
  endTime: number
}

/** The year that ends now, by the platform's clock. */
export async function lastYear(): Promise<Period> {
  const endTime = await timeNow()
  return { startTime: dayjs(endTime).subtract(1, 'year').valueOf(), endTime }
}

/**
 * The period that a person looks at: from `begin` on the last year, once that is `known`, until they choose another one.
 * A pull-down moves that year on, because the screen may have been open since yesterday.
 */
export function usePeriod() {
  const usual = shallowRef<Period>({ startTime: 0, endTime: 0 })
  const period = ref(usual.value)
  const isChosen = computed(() => !isEqual(period.value, usual.value))
  let dated: Promise<void>
  function date() {
    dated = lastYear().then((year) => {
      if (!isChosen.value) period.value = year
      usual.value = year
    })
  }
  function begin() {
    period.value = usual.value
    date()
  }
  onPullDown(date)
  return { usual, period, isChosen, begin, known: () => dated }
}
