import { Refused } from '@/kit'

/** Says that parts are missing, and with the service's own words why, if it refused one. */
export function partsMissing(faults: Iterable<unknown>, parts = '部分内容'): string {
  const refusal = [...faults].find((fault) => fault instanceof Refused)
  return `${parts}未能加载${refusal ? `：${refusal.message}` : ''}`
}
