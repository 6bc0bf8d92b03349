import Big from 'big.js'

/** What a unit's size means: "power" of ten (money, weight), or the "divisor" itself (weeks, 英镑). */
export type UnitMode = 'power' | 'divisor'

/** "plus" goes the function's own way, "minus" back. */
type Direction = 'plus' | 'minus'

/** From the unit that people see to the stored one, exactly as computed: whoever posts cents rounds them. */
export function calcCent(
  value: number | string,
  size: number,
  mode: UnitMode = 'power',
  direction: Direction = 'plus',
): number {
  const factor = mode === 'power' ? 10 ** size : size
  return direction === 'plus' ? Number(value) * factor : Number(value) / factor
}

/** From the stored unit to the one that people see; null for anything but a plain unsigned decimal. */
export function fixNumber(value: unknown, size = 0, mode: UnitMode = 'power', direction: Direction = 'plus') {
  if (!/^\d+(\.\d+)?$/.test(String(value))) return null
  // A unit without a size leaves the number as it is, in either mode.
  const factor = mode === 'power' ? new Big(10).pow(size) : size || 1
  const stored = new Big(String(value))
  const shown = direction === 'plus' ? stored.div(factor) : stored.times(factor)
  return (mode === 'power' ? shown : shown.round(2, Big.roundDown)).toNumber()
}
