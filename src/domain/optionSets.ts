import deployment from '@deployment'
import { awardSets } from './award'
import { bondSets } from './bonds'
import { frozen } from './codes'
import { MONEY_RATE_OPTIONS } from './currencies'
import { disputeSets } from './disputes'
import { documentSets } from './documents'
import { evaluationSets } from './evaluation'
import { expertSets } from './experts'
import { feeSets } from './fees'
import { noticeSets } from './notices'
import { projectSets } from './projects'
import { subjectSets } from './subjects'

/** Names of coded fields, found by `optionReflect(code, businessOptionSets.tenderDocStatus)`. */
export const businessOptionSets = edition('business', deployment.optionSets)

/** The same for the screens of the supervising bodies, which word some of them in their own way. */
export const supervisionOptionSets = edition('supervision')

/* @__NO_SIDE_EFFECTS__ */
function edition<Name extends 'business' | 'supervision'>(name: Name, ofDeployment: object = {}) {
  return frozen({
    ...projectSets[name],
    ...subjectSets[name],
    ...noticeSets[name],
    ...documentSets[name],
    ...bondSets[name],
    ...feeSets[name],
    ...evaluationSets[name],
    ...expertSets[name],
    ...awardSets[name],
    ...disputeSets[name],
    moneyRateOptions: MONEY_RATE_OPTIONS,
    ...ofDeployment,
  })
}
