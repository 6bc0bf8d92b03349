import deployment from '@deployment'
import { session } from '@/session'
import { isOne, isSameId } from '@/values/texts'

/**
 * Whose figures a person may see. The company that they work for counts; whoever has come by a link from outside has
 * chosen none, and counts for their own.
 */
export function viewer() {
  const chosen = session.identityData.get()
  const own = session.user.get()?.subjectInfo
  const code = own && (!chosen || isSameId(chosen.subjectId, own.id)) ? own.code : undefined
  const isSupervisor = !!code && code === deployment.supervisorCreditCode
  return {
    /** The organisation that supervises all the others. */
    isSupervisor,
    /** A company under its supervision. */
    isRegulated: !isSupervisor && isOne(chosen?.regulatoryEnterprisesStatus),
    /** The credit code and the name of the person's own figures. */
    code: own?.code,
    name: chosen?.groupName || chosen?.subjectName || '',
    rights: session.userRoleArray.get() ?? [],
  }
}
