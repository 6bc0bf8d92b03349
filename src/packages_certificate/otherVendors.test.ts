import { beforeEach, expect, it, vi } from 'vitest'
import { registerPlugin } from '@/kit'
import { answerCalls } from '@/server/answerCalls.testing'
import { session } from '@/session'
import { installCertificate } from './install'
import { twUse, type ServerCert } from './tw'

// The demonstration offers neither of them.
vi.mock('@deployment', async (original) => {
  const { default: deployment } = await original<typeof import('@deployment')>()
  return { default: { ...deployment, CA_TYPE: /HUA_CHE_MORE|CFCA_SINGLE/ } }
})

beforeEach(() => {
  localStorage.clear()
  session.caData.set({ id: '201', api_token: 'token', phone_num: '13900000001' })
})

const cert = { id: '7', serial_num: 'S1', enc_serial_number: 'E1' } as ServerCert
const local = { userName: '林知夏', subjectDn: 'CN=林' }

it.each([
  {
    type: 'SAAS_HUA_CHE_MORE',
    plugin: 'SaasCertPlugin',
    asked: ['download', { p10: 'P10', doubleP10: 'P10', device_id: 'P10' }],
    installed: { cert_sign: 's', factoryType: '14', userName: '林知夏' },
    key: { factoryType: 14, userName: '林知夏' },
  },
  {
    type: 'SAAS_CFCA_SINGLE',
    plugin: 'QKCFCACertPlugin',
    held: cert,
    asked: ['reDownload', { P10: 'P10', serial_num: 'S1' }],
    installed: { data: { cert_sign: 's' } },
    key: { factoryType: 10, subjectDn: 'CN=林' },
  },
])('$type issues, installs and finds certificates in its own way', async (vendor) => {
  const { type, plugin, held, asked, installed, key } = vendor
  const call = vi.fn(async (..._asked: unknown[]) => ({ code: 0, data: 'P10' }))
  registerPlugin(plugin, { call })
  const issued = { cert_sign: 's' }
  const sent = answerCalls({ download: issued, reDownload: issued, cert: { cert }, callback: {} })
  await installCertificate(type, () => ({ type, pin: '112233', cert: held, certOrder: { id: 1, user_name: '林知夏' } }))
  expect([sent[0]!.path.split('/').at(-1), sent[0]!.data]).toMatchObject(asked)
  expect(call).toHaveBeenLastCalledWith('installCert', installed)
  expect(twUse(type).key({ ...cert, local }, '2')).toEqual(key)
})
