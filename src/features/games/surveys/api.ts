import { useQuery } from '@tanstack/react-query'
import { blocking } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { pointsChanged } from '@/data/queries/points'
import { askAnew } from '@/data/queries/queryClient'
import { ordersChanged } from '@/data/queries/transactions'
import type { SurveyKey, SurveyState } from '@/data/records/games/survey'
import type { Reply } from '@/data/records/reply'
import { dataOf } from '@/data/services/answer'
import { SurveyStatus } from '@/helpers/enums'

/** The survey of a transaction, once for each visit of its page. */
export const useSurveyQuery = (key: SurveyKey, known?: Reply<SurveyState>) =>
  useQuery({
    queryKey: ['survey', key.survey_type, key.type_id],
    queryFn: () => dataOf(FETCH.getSurveyQuestion({}, key)),
    initialData: known?.data,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  })

/** Sends one answer and gives the question that follows. */
export const saveAnswer = blocking(async (answer: Content<'saveSurveyAnswer'>) => {
  const { data } = await FETCH.saveSurveyAnswer({}, answer)
  if (data.question_status === SurveyStatus.FINISHED) {
    void askAnew(['quickAccess'])
    void ordersChanged()
    void pointsChanged()
  }
  return data
})
