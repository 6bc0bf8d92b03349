import type { SubjectAuthStatus } from '@/session'

/** How far a person's certification has come. */
export interface Standing extends SubjectAuthStatus {
  isLoggedIn: boolean
  /** The review of the real name: 3 passed, -1 refused, 1 or 2 under way, absent when never handed in. */
  authStatus?: number
}

/** A review has ended with a refusal. States may come as texts. */
export const isRefused = (status: unknown) => Number(status) === -1
const UNDER_WAY = [1, 2]

export function realNameText({ authStatus, hasDoPersonRealAuth, personRealPass }: Standing) {
  if (isRefused(authStatus) || !hasDoPersonRealAuth) return '未实名'
  return personRealPass ? '已实名' : '实名中'
}

export const isCertified = ({ corpAuthPass, humanAuthPass }: Standing) => !!(corpAuthPass || humanAuthPass)

/** The next step of a person's certification; undefined if all is done. */
export const missingStep = (standing: Standing) => STEPS.find(({ isMissing }) => isMissing(standing))

const STEPS: {
  isMissing: (standing: Standing) => boolean
  text: string
  leadsTo: 'login' | 'realName' | 'subject' | 'applications'
}[] = [
  {
    isMissing: ({ isLoggedIn }) => !isLoggedIn,
    text: '您尚未登录，登录后方可办理相关业务',
    leadsTo: 'login',
  },
  {
    isMissing: ({ hasDoPersonRealAuth }) => !hasDoPersonRealAuth,
    text: '您当前未进行实名认证和主体认证，认证后可办理完整业务',
    leadsTo: 'realName',
  },
  {
    isMissing: ({ authStatus }) => isRefused(authStatus),
    text: '您当前实名认证失败，认证通过后可办理完整业务',
    leadsTo: 'realName',
  },
  {
    isMissing: ({ authStatus, personRealPass }) => !personRealPass || UNDER_WAY.includes(Number(authStatus)),
    text: '您当前未完成实名认证和主体认证，认证后可办理完整业务',
    leadsTo: 'realName',
  },
  {
    isMissing: (standing) => !isCertified(standing) && !!(standing.hasDoCorpAuth || standing.hasDoHumanAuth),
    text: '您的主体认证尚未通过，通过后可办理完整业务',
    leadsTo: 'applications',
  },
  {
    isMissing: (standing) => !isCertified(standing),
    text: '您当前未进行主体认证，认证后可办理完整业务',
    leadsTo: 'subject',
  },
]
