import type { RemoteConfig } from '@/data/records/config'
import { safeJsonParse } from '@/data/request/secure'
import { readRemoteValue } from '@/device/reports/firebase'

async function readConfig(): Promise<string> {
  const text = await readRemoteValue('app')
  if (!text) throw text
  return text
}

/** The configuration that Firebase keeps for the update check while the backend's can't be had. */
export const firebase = {
  /** A value that is no JSON reads as an empty configuration. */
  getRemoteConfig: async (): Promise<RemoteConfig> => safeJsonParse<RemoteConfig>(await readConfig()) ?? {},
}

export const REMOTECONFIG = {
  /** Fails when the value is no JSON. */
  init: async (): Promise<RemoteConfig> => JSON.parse(await readConfig()),
}
