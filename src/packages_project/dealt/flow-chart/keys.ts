// Keys for new steps and branches. The phone only shows a process, so nothing calls these yet.

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz'

/** So many random characters, or without a length as many as a UUID has, in its shape. */
function random(alphabet: string, length?: number, radix = alphabet.length): string {
  const below = (end: number) => Math.floor(Math.random() * end)
  if (length) return Array.from({ length }, () => alphabet[below(radix)]).join('')
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(
    /[xy]/g,
    (place) => alphabet[place === 'x' ? below(16) : 8 + below(4)]!,
  )
}

export const getApprovalUuid = (length?: number, suffix = '', radix?: number) =>
  random(LETTERS, length, radix) + Date.now() + suffix

export const getUuid = (length?: number, radix?: number) =>
  `uuid_${Date.now()}_${random(`0123456789${LETTERS}`, length, radix)}`
