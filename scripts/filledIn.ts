import type { Plugin } from 'vite'
import { legalNames } from '../deployments/legalNames.ts'

const NEEDED = ['VITE_PLATFORM_HOST', 'VITE_CLIENT_SECRET', 'VITE_LOGIN_CLIENT_SECRET']
const OPTIONAL = [
  'VITE_SIGNATURE_PAD_URL',
  'VITE_SMS_DIGEST_SALT',
  'VITE_CA_URL',
  'VITE_RESOURCES_URL',
  'VITE_DATA_COLLECTION_URL',
  'VITE_REFRESH_SECRET',
]

/** Builds no client for a real platform that lacks what only its operator can tell. */
export const filledIn = (): Plugin => ({
  name: 'filled-in',
  configResolved({ env }) {
    const names = JSON.stringify(legalNames).match(/〔.*?〕/g) ?? []
    const missing = [...NEEDED.filter((name) => !env[name]), ...names]
    if (missing.length)
      throw new Error(`Missing: ${missing.join(', ')}. deployments/README.md tells where each belongs.`)
    if (!/^[\w.-]+$/.test(env.VITE_PLATFORM_HOST))
      throw new Error('VITE_PLATFORM_HOST is a host alone, such as caigou.example.com')
    if (!/^https:\/\/[^/:]+\./.test(legalNames.cloudVendor.termsUrl))
      throw new Error('termsUrl in legalNames.ts is a whole address, such as https://cloud.example.com/terms')
    for (const [name, value] of Object.entries(env))
      if (/^VITE_\w+_URL$/.test(name) && value && !/^https?:\/\/\w.*[^/]$/.test(value))
        throw new Error(`${name} is a whole address without a slash at its end, such as https://files.example.com`)
  },
  // Only a warning, as building machines have some set for other programs. At the end, where it is seen.
  closeBundle() {
    const { env, logger } = this.environment.config
    const unread = Object.keys(env).filter((name) => /^VITE_/.test(name) && ![...NEEDED, ...OPTIONAL].includes(name))
    if (unread.length) logger.warn(`Not read: ${unread.join(', ')}. deployments/README.md names all variables.`)
  },
})
