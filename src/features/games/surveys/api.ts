import { useQuery } from '@tanstack/react-query'
import { blocking, blockingAtFirst } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { pointsChanged } from '@/data/queries/points'
import { askAnew } from '@/data/queries/queryClient'
import { ordersChanged } from '@/data/queries/transactions'
import type { SurveyKey, SurveyState } from '@/data/records/games/survey'
import type { Reply } from '@/data/records/reply'
import { sendOnce } from '@/data/request/once'
import { SurveyStatus } from '@/helpers/enums'

/** The survey of a transaction, once for each visit of its page. */
export const useSurveyQuery = (key: SurveyKey, known?: Reply<SurveyState>) =>
  useQuery({
    queryKey: ['survey', key.survey_type, key.type_id],
    queryFn: blockingAtFirst(
      async () => (await FETCH.getSurveyQuestion({ requestName: 'getSurveyQuestion' }, key)).data,
    ),
    initialData: known?.data,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  })

const answerOnce = sendOnce((answer: Content<'saveSurveyAnswer'>, header) =>
  FETCH.saveSurveyAnswer({ requestName: 'saveSurveyAnswer', header }, answer),
)

/** Sends one answer and gives the question that follows. */
export const saveAnswer = blocking(async (answer: Content<'saveSurveyAnswer'>) => {
  // No question is answered twice: whoever thinks again after a lost line goes on, too.
  const { survey_type, type_id, question_id } = answer
  const { data } = await answerOnce(answer, { survey_type, type_id, question_id })
  if (data.question_status === SurveyStatus.FINISHED) {
    void askAnew(['quickAccess'])
    void ordersChanged()
    void pointsChanged()
  }
  return data
})
