import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** Returns a file name for a document's URL. The document's number may not be unique, and contains slashes. */
export const pdfCacheName = (url: string) => `Invoice_${bytesToHex(sha256(utf8ToBytes(url))).slice(0, 32)}.pdf`
