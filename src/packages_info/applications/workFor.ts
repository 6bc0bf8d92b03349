import { apiChangeAccount, getEntranceGetIdentityList, processStatusUtil } from '@/account'
import { submit } from '@/components/loading/submit'
import { HOME_TAB, switchTab } from '@/session'
import { isSameId } from '@/values/texts'

/**
 * Lets the person work for a subject that has passed, beginning on the home tab. Natural persons have no other way to
 * choose themselves: the lists of subjects only have companies.
 */
export const workFor = (subjectId: string) =>
  submit(async () => {
    const subject = (await getEntranceGetIdentityList()).find((one) => isSameId(one.subjectId, subjectId))
    switchTab(HOME_TAB)
    if (subject) await apiChangeAccount(subject, { origin: 'login' })
    else await processStatusUtil()
  })
