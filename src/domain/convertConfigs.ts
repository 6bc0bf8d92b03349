import type { SettingTexts } from './processSettings'

/** The choices that a tenant allows for each setting of a bid section: codes as a text with commas. */
export type ProcessMaintainSettings = Record<string, unknown>

interface ProcessChoice {
  code: number
  /** Missing where the texts don't know the code. */
  name?: string
}

/** In the first setting of each pair, code 4 means "a number of one's own". The second setting holds that number. */
const OWN_NUMBERS = [
  ['leastSignUpBidderNum', 'customLeastSignUpBidderNum'],
  ['leastBidderNum', 'bidderNum'],
  ['maxInviteNum', 'inviteNum'],
  ['preMaxInviteNum', 'preInviteNum'],
] as const

type ProcessConfigOptions<Key extends string = string> = Partial<
  Record<Key | (typeof OWN_NUMBERS)[number][1], ProcessChoice[]>
>

/** The allowed choices of each setting, with their names. Settings whose value is no text are left out. */
export function convertConfigsByMap<Key extends string>(
  section: Readonly<Record<Key, SettingTexts>>,
  settings: ProcessMaintainSettings | null | undefined,
): ProcessConfigOptions<Key> {
  const texts: Record<string, SettingTexts> = { ...section }
  const allowed = { ...settings }

  for (const [setting, holder] of OWN_NUMBERS) {
    const codes = allowed[setting]
    const own = String(allowed[holder] || '')
    if (!own || typeof codes !== 'string' || !codes.split(',').includes('4') || !(setting in section)) continue
    allowed[setting] = [...codes.split(',').filter((code) => code !== '4'), own].join(',')
    texts[holder] = { [own]: own }
    texts[setting] = { ...texts[setting], [own]: own }
  }

  const choices = Object.keys(texts).map((setting) => [setting, named(allowed[setting] || '', texts[setting])] as const)
  return Object.fromEntries(choices.filter(([, named]) => named)) as ProcessConfigOptions<Key>
}

function named(codes: unknown, texts: SettingTexts = {}): ProcessChoice[] | undefined {
  if (typeof codes !== 'string') return undefined
  // Sorted as texts: -1, 1, 10, 3.
  const sorted = codes ? codes.split(',').sort() : []
  return sorted.map((code) => ({ code: Number(code), name: texts[code] }))
}
