import { visibleText } from '@/kit'

/** Figures alone belong to the name, as in "GB50500.2013". */
const EXTENSION = /\.(?!\d+$)(\w{1,5})$/
const PICTURES = ['PNG', 'JPG', 'JPEG', 'SVG', 'GIF']

/** A file's extension in capitals, by its name or else by its address; empty without one. */
export const kindOf = ({ name, path }: { name: string; path: string }): string =>
  (EXTENSION.exec(visibleText(name)) ?? EXTENSION.exec(path.split(/[?#]/)[0]!))?.[1]?.toUpperCase() ?? ''

export const isPicture = (file: { name: string; path: string }): boolean =>
  PICTURES.includes(kindOf(file)) || file.path.startsWith('data:image/')

/** A name that none of the others has: a group keeps one file a name. */
export function freeName(name: string, taken: string[]): string {
  const dot = name.lastIndexOf('.') > 0 ? name.lastIndexOf('.') : name.length
  let free = name
  for (let count = 1; taken.includes(free); count++) free = `${name.slice(0, dot)}(${count})${name.slice(dot)}`
  return free
}

const UNITS = ['KB', 'MB', 'GB', 'TB']

/** A size as people read it; exactly 1024 of a unit still count in it, except for bytes. */
export function sizeText(bytes: number): string {
  if (bytes < 1024) return `${bytes}B`
  const power = UNITS.findIndex((_, index) => bytes <= 1024 ** (index + 2))
  const unit = power < 0 ? UNITS.length - 1 : power
  return `${(bytes / 1024 ** (unit + 1)).toFixed(2)}${UNITS[unit]}`
}
