import { useResource } from '@/data/queries/useResource'
import { decryptConfig, type SecureConfig } from '@/data/request/secure'

/** Returns a function that loads the configuration of secure requests. Those of `FETCH` load it themselves. */
export function useEncConfig() {
  const { mutation } = useResource('getEncConfig', { query: { enabled: false } })
  const getConfig = async (): Promise<SecureConfig | null> => {
    const reply = await mutation.mutateAsync({})
    if (!reply.data) throw new Error('Config not found')
    return decryptConfig(reply.data)
  }
  return { isLoading: mutation.isPending, isError: mutation.isError, error: mutation.error, getConfig }
}
