import { computed } from 'vue'
import { isCertified, useMe } from '@/account'
import { offerRefresh, onPullDown, onScreenShow } from '@/kit'

/** The stored data of the person who is logged in, read again whenever the screen shows. */
export function useOwnFacts() {
  const { me, refresh } = useMe()
  onScreenShow(refresh)
  onPullDown(refresh)
  offerRefresh(refresh)

  return computed(() => {
    const { isLoggedIn, user, loginName, avatar, certified } = me.value
    const { hasDoPersonRealAuth, personRealPass } = (isLoggedIn && certified) || {}
    const isReal = !!hasDoPersonRealAuth && !!personRealPass
    return {
      isLoggedIn,
      avatar: isLoggedIn ? avatar : '',
      realName: isReal ? '已实名' : hasDoPersonRealAuth ? '实名中' : '未实名',
      name: isReal ? (user?.userNickName ?? '') : '未实名',
      subject: isLoggedIn && isCertified({ isLoggedIn, ...certified }) ? (user?.subjectInfo?.name ?? '') : '未认证',
      phone: isLoggedIn ? (loginName ?? '') : '',
    }
  })
}
