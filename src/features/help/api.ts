import { useMutation, useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { askAnew, LIVE } from '@/data/queries/queryClient'
import { useResource } from '@/data/queries/useResource'
import type { ArticleFeedback, ComplaintBody } from '@/data/records/help'
import { dataOr } from '@/data/services/answer'
import { useAppSelector } from '@/data/store'
import { locationPickerSelector } from '@/data/store/selectors'
import { consoleWarn } from '@/device/reports/log'

type Id = number | string

/** The topics of the person's region, or of everywhere while there is none. */
export function useTopics() {
  const region = useAppSelector((state) => locationPickerSelector.getValidRegionData(state)?.references_id)
  // The search keeps what it downloads under this name, so it has to ask by itself.
  return useResource('getFaqList', {
    query: { prefix: 'help', params: region ? { reference_id: region } : undefined },
  }).query
}

/** What people of this city ask most, and who answers the telephone there. */
export const useMostAsked = (city_id: Id | undefined, enabled: boolean) =>
  useResource('getMostFaqList', { query: { enabled: enabled && !!city_id, params: { city_id } } }).query

export const faqService = {
  search: async (keyword: string) => {
    try {
      return await dataOr(FETCH.getListSearchFAQ({ showLoading: true, loadingType: 'bar' }, { keyword }), [])
    } catch (error) {
      consoleWarn('faqService -> search -> err', error)
      throw error
    }
  },
}

export const useQuestionSearch = (keyword: string, isSettled: boolean) =>
  useQuery({
    queryKey: ['faqSearch', keyword],
    queryFn: () => faqService.search(keyword),
    enabled: !!keyword.trim() && isSettled,
  })

export const useQuestions = (category_code?: Id, sub_category_code?: Id) =>
  useResource('getFaqDetail', {
    query: { enabled: !!sub_category_code, params: { category_code, sub_category_code } },
  }).query

export const useMotorTypes = () => useResource('consultationBikeList').query

export const useMotorQuestions = (type?: Id) =>
  useResource('consultationList', { query: { enabled: type !== undefined, path: type } }).query

export const useFeedbackOptions = () => useResource('consultationFeedbackList').query

interface FeedbackVariables extends ArticleFeedback {
  /** Takes the place of an earlier feedback of the same person. */
  replaces?: boolean
}

export const useFeedback = () =>
  useMutation({
    mutationFn: ({ replaces, ...feedback }: FeedbackVariables) =>
      replaces ? FETCH.updateConsultationRate({}, feedback) : FETCH.postConsultationRate({}, feedback),
  })

export const useComplaints = () =>
  useQuery({ ...LIVE, queryKey: ['getComplaint'], queryFn: () => FETCH.getComplaint() })

export const complain = blocking(async (body: ComplaintBody) => {
  await FETCH.setComplaint({}, body)
  void askAnew(['getComplaint'])
})
