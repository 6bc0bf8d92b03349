import { sent } from '@/components/loading/submit'
import { useLoad } from '@/components/loading/useLoad'
import { reasonOf, useQuery } from '@/kit'
import { accepted } from '@/server/accepted'
import { caServerApi } from '@/server/api/caServerApi'
import { caPluginDone, localCertificates, startPlugin } from './plugin'
import { getCertificate } from './records'
import { caKeys } from './session'
import { vendorOf } from './vendors'

/** Changes the PIN of a certificate. Phone and CA server both store it, and must have the same one. */
export function useCertificatePin() {
  const { id = '', factory_type: type = '' } = useQuery()
  const load = useLoad(() => getCertificate(id))

  /**
   * Changes it on the phone first, because only the phone notices a wrong old PIN. If the server then refuses, the
   * phone gets the old PIN back.
   */
  async function changePin(oldPin: string, newPin: string): Promise<void> {
    const { cert, certOrder } = load.data.value!
    // Fails without a CA login, before the phone has changed anything.
    const { api_token } = caKeys()
    await changeHere(oldPin, newPin)
    const change = {
      cert_id: id,
      serial_num: cert.serial_num,
      pin: newPin,
      phone_num: certOrder.install_phone,
      api_token,
    }
    const arrived = async () => (await getCertificate(id)).cert.password === newPin
    try {
      await sent(accepted(caServerApi.caCertPasswordChg(change)), { arrived, unsure: '未能确认CA服务器是否已修改' })
    } catch (error) {
      await changeHere(newPin, oldPin).catch(() => {
        throw new Error(`${reasonOf(error)}。手机上的证书密码已是新密码，请用新密码再次修改`)
      })
      throw new Error(`${reasonOf(error)}。证书密码未修改，请继续使用原密码`)
    }
  }

  async function changeHere(oldPin: string, newPin: string): Promise<void> {
    const { enc_serial_number: encCertSn, serial_num: signCertSn } = load.data.value!.cert
    const pins = { oldPin, newPin }
    const factoryType = vendorOf(type).factory.factory_type
    await startPlugin(type)
    const keyInfo = { ...pins, encCertSn, signCertSn, ...(await ownerKey()) }
    await caPluginDone(type, 'modifyCertPIN', { factoryType, ...pins, keyInfo })
  }

  /** 天威 finds the certificate by its serial numbers, 华测 by its owner's name, and CFCA by its subject. */
  async function ownerKey(): Promise<{ userName?: string; subjectDn?: string }> {
    const { cert, certOrder } = load.data.value!
    if (type.includes('HUA_CHE')) return { userName: certOrder.user_name }
    if (!type.includes('CFCA')) return {}
    const local = (await localCertificates(type)).find(({ serialNum }) => serialNum === cert.serial_num)
    if (!local) throw new Error('本地无证书')
    return { subjectDn: local.subjectDn }
  }

  return { id, type, load, changePin }
}
