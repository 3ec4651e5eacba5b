import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** Two documents may carry one number, and numbers hold slashes: only the address tells them apart. */
export const cacheNameOf = (address: string) => `Invoice_${bytesToHex(sha256(utf8ToBytes(address))).slice(0, 32)}.pdf`
