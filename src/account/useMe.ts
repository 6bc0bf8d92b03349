import { computed, ref, shallowRef } from 'vue'
import { session } from '@/session'
import type { Standing } from './standing'
import { getSessingSubjectAuthStatus, getUserByIdInfo } from './routing'

/** The person who is logged in: first what the phone remembers, then what the platform answers. */
export function useMe() {
  const me = shallowRef(remembered())
  const authStatus = ref<number>()
  const standing = computed<Standing>(() => ({
    ...me.value.certified,
    isLoggedIn: me.value.isLoggedIn,
    authStatus: authStatus.value,
  }))
  const name = computed(() => {
    const { isLoggedIn, user, loginName, certified } = me.value
    if (!isLoggedIn) return '未登录用户'
    return (certified?.hasDoPersonRealAuth && certified.personRealPass && user?.userNickName) || loginName
  })

  /** If it fails, or the person has logged out meanwhile, nothing changes. */
  async function refresh() {
    const before = me.value.user?.userId
    me.value = remembered()
    const userId = me.value.user?.userId
    if (userId !== before) authStatus.value = undefined
    await Promise.allSettled([
      getSessingSubjectAuthStatus().then(() => (me.value = remembered())),
      getUserByIdInfo(userId).then(({ success, data }) => {
        if (success && me.value.user?.userId === userId) authStatus.value = data?.authStatus
      }),
    ])
  }

  return { me, name, standing, refresh }
}

const remembered = () => ({
  isLoggedIn: !!session.token.get(),
  user: session.user.get(),
  loginName: session.loginParam.get()?.telephone || session.loginParam.get()?.username,
  avatar: (session.avatarSrc.get() || undefined)?.downLoadUrl,
  subjectName: session.identityData.get()?.subjectName,
  certified: session.subjectAuthStatus.get()?.data,
})
