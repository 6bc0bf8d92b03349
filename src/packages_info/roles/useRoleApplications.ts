import { triggerRef } from 'vue'
import { submit } from '@/components/loading/submit'
import { ROLE, VERIFY_STATUS } from '@/domain/subjects'
import { openScreen, toast } from '@/kit'
import { accepted } from '@/server/accepted'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { session } from '@/session'
import { translateData } from '@/values'
import { useReviewLoad } from '../applications/applicationForm'
import { isOpen, isWaiting } from '../applications/subjectApplications'
import {
  fetchApplicationsFor,
  fetchRoleApplications,
  type BusinessApplyEntry,
  type BusinessApplyGroup,
} from './membership'

/** The present subject's applications for roles, and the actions for each of them. */
export function useRoleApplications() {
  const load = useReviewLoad(fetchRoleApplications)

  async function withdraw(application: BusinessApplyEntry, businessType: number) {
    const { id } = application
    const isPerson = Number(businessType) === ROLE.naturalPerson
    const call = isPerson ? saasSubjectApi.cancalZrrCommitPlatformCorp : saasSubjectApi.cancalCommitPlatformCorp
    const arrived = async () =>
      !(await fetchApplicationsFor(Number(businessType))).some((one) => one.id === id && !isOpen(one.authStatus))
    // If it was refused, the platform may have decided meanwhile.
    if (!(await submit(() => accepted(call({ id })), { arrived }))) return load.reload()
    application.authStatus = 0
    triggerRef(load.data)
  }

  function edit({ id }: BusinessApplyEntry, type: number) {
    const subjectId = session.user.get()?.subjectInfo?.id
    if (subjectId) openScreen('/packages_info/pages/business-info/business-info', { type, subjectId, id })
    else toast('您未选择企业')
  }

  /** The content of an application's card. */
  const cardOf = ({ businessType, subjectId }: BusinessApplyGroup, application: BusinessApplyEntry) => {
    const { id, createTime, authStatus, validStatus } = application
    const query = { id, businessType, subjectId }
    return {
      time: createTime,
      states: [translateData(authStatus, VERIFY_STATUS), validStatus ? '有效' : '无效'],
      actions: [
        ...(isOpen(authStatus) ? [{ text: '编辑', run: () => edit(application, businessType) }] : []),
        ...(isWaiting(authStatus) ? [{ text: '撤回', run: () => void withdraw(application, businessType) }] : []),
        { text: '查看', run: () => void openScreen('/packages_info/pages/business-info/business-info-detail', query) },
      ],
    }
  }
  return { load, cardOf }
}
