import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** The digest that the CA server expects. The browser's own one is missing on pages without https. */
export const digest = (text: string): string => bytesToHex(sha256(utf8ToBytes(text)))
