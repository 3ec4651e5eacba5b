import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import { rodanaQueryClient } from '@/data/queries/queryClient'
import type { RemoteConfig } from '@/data/records/config'
import type { Failure } from '@/data/records/reply'
import { appService } from '@/data/services/appService'
import { firebase } from '@/data/services/firebase'

const KEY = ['dashboard', 'remoteConfig']
const HOUR = 3_600_000
/** Without settings the app can't open, and the page that says so has no button. */
const ASK_AGAIN = 5000

interface Options {
  /** Gets every new value: the backend's, or Firebase's while the backend has none. */
  onTriggerUpdate?: (config: RemoteConfig) => void
}

/** A second place for the settings, which serves only the update check. */
export const useFirebaseRemoteConfigQuery = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: ['firebaseRemoteConfig'],
    queryFn: firebase.getRemoteConfig,
    staleTime: HOUR,
    enabled,
    retry: false,
  })

const SETTINGS = {
  queryKey: KEY,
  queryFn: appService.getRemoteConfig,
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
