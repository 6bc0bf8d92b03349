import Big from 'big.js'
import { isPresent } from './texts'

/**
 * Cents in a unit of 10^digits cents: 2 is 元, 6 is 万元. "--" where there is no amount.
 * As a number it drops trailing zeros, as a text it keeps them. What is no number, such as a hidden price, stays as it
 * is.
 */
export function transformYuan(cents: unknown, digits = 2, asNumber = true): number | string {
  if (!isPresent(cents)) return '--'
  const amount = scaled(cents, digits)
  if (!amount) return String(cents)
  return asNumber ? amount.toNumber() : amount.toFixed(digits)
}

/** Cents in a unit, as `transformYuan`. Without an amount the value comes back as it is, so that nothing shows. */
export function fixNumber<Value>(value: Value, digits = 0): number | Value {
  const amount = /\d/.test(String(value)) && scaled(value, digits)
  return amount ? amount.toNumber() : value
}

function scaled(value: unknown, digits: number) {
  const amount = Number(value)
  return Number.isFinite(amount) ? new Big(amount).times(`1e-${digits}`).round(digits, Big.roundHalfUp) : undefined
}
