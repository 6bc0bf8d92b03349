import deployment from '@deployment'
import { getSessingSubjectAuthStatus, isRegulator } from '@/account'
import type { IconName } from '@/components/icons'
import { submit } from '@/components/loading/submit'
import { ask, openScreen, scanCode, toast } from '@/kit'
import { accepted } from '@/server/accepted'
import type { FunctionName } from '@/server/deployment'
import { session } from '@/session'
import { supervises } from '../tabs'

/** Whatever the home tab can lead to, in its order. */
const FUNCTIONS: { text: FunctionName; icon: IconName; open: () => unknown }[] = [
  { text: '数字证书', icon: 'shield', open: openCertificates },
  { text: '扫一扫', icon: 'scan', open: scan },
  { text: '数据统计', icon: 'board', open: () => openScreen('/packages_project/pages-database/database-work') },
  { text: '项目监督', icon: 'eye', open: () => openScreen('/packages_project/pages-supervise/bid-supervise') },
]

/** Those of the person who is logged in. */
export function shownFunctions() {
  const { everybody, supervisor } = deployment.functions
  const names = supervises() || isRegulator() ? supervisor : everybody
  return FUNCTIONS.filter(({ text }) => names.includes(text))
}

export function openFunction({ open }: (typeof FUNCTIONS)[number]): void {
  if (session.token.get()) open()
  else toast('您未登录，请登录后重试')
}

/** Certificates are made out to people whose name is proven. A proof may have passed since the phone last asked. */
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

/** What was scanned is answered with a certificate, whose login comes first. */
async function scan() {
  const scanned = await scanCode()
  if (scanned) openScreen('/packages_certificate/pages/ca-login', scanned)
}
