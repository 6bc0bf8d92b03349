import { Refused } from '@/kit'

/** Says that parts are missing, and with the service's own words why, if it refused one. */
export function partsMissing(faults: Iterable<unknown>): string {
  const refusal = [...faults].find((fault) => fault instanceof Refused)
  return `部分内容未能加载${refusal ? `：${refusal.message}` : ''}`
}
