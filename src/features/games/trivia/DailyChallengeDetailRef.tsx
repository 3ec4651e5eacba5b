import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { FETCH } from '@/data/fetch'
import type { ScreenProps } from '@/data/navigation/feature'
import { defaultError } from '@/data/popups'
import { afterModal } from '@/data/queue'
import type { TriviaChoice, TriviaQuestion } from '@/data/records/game'
import type { RequestOptions } from '@/data/request'
import { CardEmpty } from '@/ui/CardEmpty'
import { LoadFailed } from '@/ui/LoadFailed'
import { LoadingOverlay } from '@/ui/LoadingOverlay'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { completeSlot } from '../challenge/api'
import type { TriviaParams } from '../params'
import { showAnswer, showNoQuestions } from './notices'
import { QuestionCard } from './QuestionCard'

const BLOCKING: RequestOptions = { showLoading: true, loadingType: 'block' }

/** Today's challenge as a quiz: each question once, then the reward, whatever was answered. */
export function DailyChallengeDetailRef({ navigation, route }: ScreenProps<TriviaParams>) {
  const { data: questions, error, isPending, refetch } = useDayQuestions(() => navigation.goBack())
  const { question, step, chosen, isCompleting, answer } = useQuiz(questions, { navigation, route })

  return (
    <BaseTemplate navigation={navigation} headerOptions={{ title: 'Trivia Quiz', back: true }} scrolling darkWhite>
      {question ? (
        <QuestionCard
          key={question.id}
          heading={`Pertanyaan ${step + 1}`}
          question={question}
          chosen={chosen}
          onChoose={answer}
        />
      ) : error && !isPending ? (
        <LoadFailed error={error} onRetry={refetch} />
      ) : (
        <CardEmpty imageName="emptyMotor" text="Tidak ada data" />
      )}
      <LoadingOverlay visible={isCompleting} />
    </BaseTemplate>
  )
}

/** The list stays as it was when the quiz began. */
function useDayQuestions(leave: () => void) {
  const query = useQuery({
    queryKey: ['trivia', 'day'],
    queryFn: async () =>
      (await FETCH.getFreeplayTriviaQuestions({ ...BLOCKING, requestName: 'triviaquestions' }, {}, '?type=dc')).data ??
      [],
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  })
  const isEmpty = query.data?.length === 0
  const tell = useEffectEvent(() => showNoQuestions(leave))
  useEffect(() => {
    if (isEmpty) afterModal(tell)
  }, [isEmpty])
  return query
}

function useQuiz(questions: TriviaQuestion[] = [], { navigation, route }: ScreenProps<TriviaParams>) {
  const [step, setStep] = useState(0)
  const [chosen, setChosen] = useState<number>()
  const [isCompleting, setCompleting] = useState(false)
  const isBusy = useRef(false)
  const question = questions[step]

  const complete = async () => {
    const { daily_id, challenge_id, fromScreen: backTo } = route.params ?? {}
    setCompleting(true)
    try {
      // The last answer is still being told: a blocking overlay of the request would take that away.
      const { point, share } = await completeSlot({ daily_id, challenge_id }, {})
      navigation.replace('DailyChallengeSuccess', { backTo, point, showReward: Boolean(point), share })
    } finally {
      setCompleting(false)
    }
  }

  const submit = async ({ id }: TriviaChoice) => {
    if (!question) return
    setChosen(id)
    const { data } = await FETCH.submitFreeplayTriviaAnswer(
      { ...BLOCKING, requestName: 'submittriviaanswer' },
      { trivia_question_id: question.id, trivia_answer_id: id },
    )
    showAnswer(data)
    if (step === questions.length - 1) return complete()
    setChosen(undefined)
    setStep(step + 1)
  }

  /** One answer at a time; one that got lost can be given again. */
  const answer = async (choice: TriviaChoice) => {
    if (isBusy.current) return
    isBusy.current = true
    await submit(choice).catch(defaultError)
    isBusy.current = false
  }
  return { question, step, chosen, isCompleting, answer }
}
