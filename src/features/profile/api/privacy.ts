import { useMutation, useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import type { DownloadDataRequest } from '@/data/records/profile/privacy'

/** The privacy notice in force, or an earlier version of it. */
export const usePrivacyPolicyQuery = (version?: number | string) =>
  useQuery({
    queryKey: ['privacyPolicy', version ?? 'present'],
    queryFn: () => FETCH.getPrivacyPolicyContent({}, version ? { ver: version } : {}),
    staleTime: 0,
  })

export const usePrivacyHistoryQuery = () =>
  useQuery({
    queryKey: ['privacyPolicyHistory'],
    queryFn: () => FETCH.getPrivacyPolicyHistory(),
    staleTime: 0,
  })

/** Asks for the copy, which comes by e-mail, and leads on. */
export function useDownloadData() {
  const { mutateAsync, isPending, isError } = useMutation({
    mutationFn: blocking((request: DownloadDataRequest) => FETCH.downloadData({}, request)),
  })
  const fetchData = async (request: DownloadDataRequest) => {
    try {
      await mutateAsync(request)
      RootNavigation.navigate('SuccessDownloadData')
    } catch (error) {
      defaultError(error)
    }
  }
  return { fetchData, isFetching: isPending, isError }
}
