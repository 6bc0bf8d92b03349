import type { SettingTexts } from './processSettings'

/** What the tenant allows a bid section to choose: for each setting its codes, as text with commas. */
export type ProcessMaintainSettings = Record<string, unknown>

export interface ProcessChoice {
  code: number
  /** Missing where the texts don't know the code. */
  name?: string
}

/** In the first setting the code 4 stands for a number of the tenant's own, which the second one holds. */
const OWN_NUMBERS = [
  ['leastSignUpBidderNum', 'customLeastSignUpBidderNum'],
  ['leastBidderNum', 'bidderNum'],
  ['maxInviteNum', 'inviteNum'],
  ['preMaxInviteNum', 'preInviteNum'],
] as const

export type ProcessConfigOptions<Key extends string = string> = Partial<
  Record<Key | (typeof OWN_NUMBERS)[number][1], ProcessChoice[]>
>

/** The choices of each setting of a section, named by its texts. A setting that is no text is left out. */
export function convertConfigsByMap<Key extends string>(
  section: Readonly<Record<Key, SettingTexts>>,
  settings: ProcessMaintainSettings | null | undefined,
): ProcessConfigOptions<Key> {
  const texts: Record<string, SettingTexts> = { ...section }
  const allowed = { ...settings }

  for (const [setting, holder] of OWN_NUMBERS) {
    const codes = String(allowed[setting]).split(',')
    const own = String(allowed[holder] || '')
    if (!own || !codes.includes('4') || !(setting in section)) continue
    allowed[setting] = [...codes.filter((code) => code !== '4'), own].join(',')
    texts[holder] = { [own]: own }
    texts[setting] = { ...texts[setting], [own]: own }
  }

  const choices = Object.keys(texts).flatMap((setting) => {
    const codes = allowed[setting] || ''
    return typeof codes === 'string' ? [[setting, named(codes, texts[setting])]] : []
  })
  return Object.fromEntries(choices)
}

/** Sorted as texts: -1, 1, 10, 3. */
const named = (codes: string, texts: SettingTexts): ProcessChoice[] =>
  codes
    ? codes
        .split(',')
        .sort()
        .map((code) => ({ code: Number(code), name: texts[code] }))
    : []
