import { buildConfig } from '@/device/system/build'

/** Whole addresses, or everything after the at sign of one ("@rodana.id"). Nobody is allowed when nothing is set. */
export const isDeveloper = (email?: string | null, allowed = buildConfig.developer.emails) => {
  const own = email?.trim().toLowerCase()
  if (!own) return false
  return allowed.some((entry) => {
    const known = entry.trim().toLowerCase()
    return known.startsWith('@') ? own.slice(own.lastIndexOf('@')) === known : own === known
  })
}

/** Without a key the gate stays closed. */
export const isDeveloperKey = (entered: string, key = buildConfig.developer.key) => Boolean(key) && entered === key
