import deployment from '@deployment'
import { openScreen } from '@/kit'
import { openViewer } from '@/session'

/** A text that a person agrees to. */
export interface LegalText {
  name: string
  open: () => void
}

/** The texts of the app itself. */
export const APP_TEXTS: LegalText[] = [
  { name: 'Tarvel应用用户协议', open: () => openScreen('/packages_info/pages/user-login/agreement') },
  { name: '隐私政策', open: () => openScreen('/packages_info/pages/user-login/policy') },
]

const onTheWeb = (name: string, title: string, address: string): LegalText => ({
  name,
  open: () => openViewer(`${deployment.frontUrl}${address}`, { title }),
})
const PRIVACY = onTheWeb('隐私政策', '隐私政策', '#/policy-privacy')

/** The texts of the platform, for those who register. */
export const PLATFORM_TEXTS = [onTheWeb('Pellmar平台服务协议', '服务协议', '#/user-agreement'), PRIVACY]
export const OUTSIDER_TEXTS = [onTheWeb('Pellmar平台外部用户协议', '服务协议', '#/user-agreement'), PRIVACY]
