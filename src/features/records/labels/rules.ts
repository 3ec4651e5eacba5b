import type { Failure } from '@/data/records/reply'
import { toTitleCase } from '@/helpers/texts'

/** How often a label may be checked, as the pages tell it. */
export const SCAN_LIMIT = 5

/** What follows the short link's address; a code that is no short link counts whole. */
export function hashcodeOf(code: string, prefix: string): string {
  const at = code.indexOf(prefix)
  return at < 0 ? code : code.slice(at + prefix.length)
}

export const partName = (part: string | null | undefined, otherwise: string) => toTitleCase(part || otherwise)

export const failureText = ({ msg, message }: Failure = {}) => msg || message || ''
