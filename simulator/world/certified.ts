import type { World } from '.'
import type { Section } from './projects'
import { settingsOf } from './settings'
import { datesOf, hasCome, type Moment } from './timeline'

/** When the certificate of a trade is made, by the step that was agreed on. */
const MOMENTS: Record<number, Moment> = { 1: 'registered', 2: 'notified', 4: 'contracted' }
const momentOf = (section: Section) => MOMENTS[settingsOf(section).tradeCertificateGenerateStep]!

export const certifiedAt = (section: Section) => datesOf(section)[momentOf(section)]
export const isCertified = (section: Section, world: World) =>
  Boolean(settingsOf(section).haveTradeCertificate) && hasCome(section, momentOf(section), world)
