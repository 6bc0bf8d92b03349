import { computed } from 'vue'
import { isCertified, realNameText, useMe } from '@/account'
import { offerRefresh, onPullDown, onScreenShow } from '@/kit'

/** The stored data of the person who is logged in, read again whenever the screen shows. */
export function useOwnFacts() {
  const { me, standing, refresh } = useMe()
  onScreenShow(refresh)
  onPullDown(refresh)
  offerRefresh(refresh)

  return computed(() => {
    const { isLoggedIn, user, loginName, avatar } = me.value
    const realName = isLoggedIn ? realNameText(standing.value) : '未实名'
    return {
      isLoggedIn,
      avatar: isLoggedIn ? avatar : '',
      realName,
      name: realName === '已实名' ? (user?.userNickName ?? '') : '未实名',
      subject: isLoggedIn && isCertified(standing.value) ? (user?.subjectInfo?.name ?? '') : '未认证',
      phone: isLoggedIn ? (loginName ?? '') : '',
    }
  })
}
