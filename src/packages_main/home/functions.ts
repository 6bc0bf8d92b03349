import deployment from '@deployment'
import { getSessingSubjectAuthStatus, isRegulator } from '@/account'
import type { IconName } from '@/components/icons'
import { submit } from '@/components/loading/submit'
import { ask, openScreen, scanCode, toast } from '@/kit'
import { accepted } from '@/server/accepted'
import type { FunctionName } from '@/server/deployment'
import { session } from '@/session'
import { supervises } from '../tabs'

/** All functions of the home tab, in their order. */
const FUNCTIONS: { text: FunctionName; icon: IconName; open: () => unknown }[] = [
  { text: '数字证书', icon: 'shield', open: openCertificates },
  { text: '扫一扫', icon: 'scan', open: scan },
  { text: '数据统计', icon: 'board', open: () => openScreen('/packages_project/pages-database/database-work') },
  { text: '项目监督', icon: 'eye', open: () => openScreen('/packages_project/pages-supervise/bid-supervise') },
]

/** The functions that the person can use. */
export function shownFunctions() {
  const { everybody, supervisor } = deployment.functions
  const names = supervises() || isRegulator() ? supervisor : everybody
  return FUNCTIONS.filter(({ text }) => names.includes(text))
}

export function openFunction({ open }: (typeof FUNCTIONS)[number]): void {
  if (session.token.get()) open()
  else toast('您未登录，请登录后重试')
}

/** Only people with a certified name get certificates. The stored state may be old, so the platform is asked. */
async function openCertificates() {
  if (!hasRealName() && !(await submit(() => accepted(getSessingSubjectAuthStatus())))) return
  if (hasRealName()) openScreen('/packages_certificate/pages/ca-login')
  else if (await ask({ title: '提示', text: '请先实名认证！', confirm: '去实名' })) {
    openScreen('/packages_info/pages/certification/certification-info')
  }
}

function hasRealName() {
  const { hasDoPersonRealAuth, personRealPass } = session.subjectAuthStatus.get()?.data ?? {}
  return hasDoPersonRealAuth && personRealPass
}

/** Scans a code. It is answered with a certificate, so the CA login comes first. */
async function scan() {
  const scanned = await scanCode()
  if (scanned) openScreen('/packages_certificate/pages/ca-login', scanned)
}
