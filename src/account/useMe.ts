import { computed, ref, shallowRef } from 'vue'
import { saasUserApi } from '@/server/api/saasUserApi'
import { session } from '@/session'
import type { Standing } from './standing'
import { getSessingSubjectAuthStatus } from './routing'

/** The person whose phone this is: what it remembers shows at once, what the platform answers follows. */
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
    return certified?.hasDoPersonRealAuth && certified.personRealPass ? user?.userNickName : loginName
  })

  /** An answer that fails changes nothing, nor does one about somebody who has left. */
  async function refresh() {
    const before = me.value.user?.userId
    me.value = remembered()
    const userId = me.value.user?.userId
    if (userId !== before) authStatus.value = undefined
    await Promise.allSettled([
      getSessingSubjectAuthStatus().then(() => (me.value = remembered())),
      saasUserApi.getUserById({ userId }).then(({ success, data }) => {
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
