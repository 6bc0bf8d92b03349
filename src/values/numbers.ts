import Big from 'big.js'

/** What a unit's size means: "power" of ten (money, weight), or the "divisor" itself (weeks, 英镑). */
export type UnitMode = 'power' | 'divisor'

/** "minus" makes a function convert in the opposite direction. */
export type Direction = 'plus' | 'minus'

/** From the stored unit to the shown one; null unless the value is a plain number without a sign. */
export function fixNumber(value: unknown, size = 0, mode: UnitMode = 'power', direction: Direction = 'plus') {
  if (!/^\d+(\.\d+)?$/.test(String(value))) return null
  // With size 0 the number stays as it is, in both modes.
  const factor = mode === 'power' ? new Big(10).pow(size) : size || 1
  const stored = new Big(String(value))
  const shown = direction === 'plus' ? stored.div(factor) : stored.times(factor)
  return (mode === 'power' ? shown : shown.round(2, Big.roundDown)).toNumber()
}
