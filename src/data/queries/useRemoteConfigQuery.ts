import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import { FETCH } from '@/data/fetch'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import type { RemoteConfig } from '@/data/records/config'
import type { Failure } from '@/data/records/reply'
import { safeJsonParse } from '@/data/request/secure'
import { dataOr } from '@/data/services/answer'
import { globalAction } from '@/data/store/actions'
import { readRemoteValue } from '@/device/reports/firebase'

const KEY = ['dashboard', 'remoteConfig']
const HOUR = 3_600_000
/** Without settings the app can't open, and the page that says so has no button. */
const ASK_AGAIN = 5000
/** Milliseconds. The whole app waits for its settings: better say soon that there are none, and ask again. */
const TIMEOUT = 15_000

interface Options {
  /** Gets every new value: the backend's, or Firebase's while the backend has none. */
  onTriggerUpdate?: (config: RemoteConfig) => void
}

/** A second place for the settings, which serves only the update check. What can't be read there is an empty one. */
export async function loadSpare(): Promise<RemoteConfig> {
  const text = await readRemoteValue('app')
  if (!text) throw text
  return safeJsonParse<RemoteConfig>(text) ?? {}
}
export const useFirebaseRemoteConfigQuery = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: ['firebaseRemoteConfig'],
    queryFn: loadSpare,
    staleTime: HOUR,
    enabled,
    retry: false,
  })

/** The app's settings; every answer also refreshes the configuration in force. */
export async function loadSettings(): Promise<RemoteConfig> {
  const options = { requestName: 'remoteConfig', saveToredux: true, timeout: TIMEOUT }
  const data = await dataOr(FETCH.remoteConfig(options, {}), {} as RemoteConfig)
  globalAction.reduxGlobalAction({ remoteConfig: data, motorYearStart: data.motorStart })
  return data
}

const SETTINGS = {
  queryKey: KEY,
  queryFn: loadSettings,
  retry: (failures: number, error: unknown) => failures < 1 && (error as Failure).type !== 'timeout',
}

/** Everything waits for the settings: the sooner they are asked for, the better. */
export const askForSettings = () => rodanaQueryClient.prefetchQuery(SETTINGS)

/** The app's settings as the backend serves them. */
export function useRemoteConfigQuery({ onTriggerUpdate }: Options = {}) {
  const query = useQuery({
    ...SETTINGS,
    refetchInterval: ({ state }) => (state.data ? false : ASK_AGAIN),
  })
  const { data: spare } = useFirebaseRemoteConfigQuery({ enabled: query.isError })
  const config = query.data ?? spare
  const tell = useEffectEvent((value: RemoteConfig) => onTriggerUpdate?.(value))
  useEffect(() => {
    if (config) tell(config)
  }, [config])
  return query
}

/** What is known of the settings, without asking. */
export const useRemoteConfigQueryData = () => rodanaQueryClient.getQueryData<RemoteConfig>(KEY)
