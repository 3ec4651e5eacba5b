import type { DailyChallengeData, DailyChallengeItem, TriviaQuestion } from '@/data/records/games/game'
import { slice } from '@/data/store/define'

interface DailyChallengeState {
  completedChallenge: DailyChallengeItem[]
  currentChallenge: DailyChallengeItem[]
  hasCompletedDaily: boolean
  hasPlayed: boolean
  isLoading: boolean
  step: number
  totalCompletion: number
  triviaQuestions: TriviaQuestion[]
  selectedChallenge?: { daily_id?: number; challenge_id?: number }
  today?: unknown
  error_challenge?: unknown
  error_trivia?: unknown
}

const initial: DailyChallengeState = {
  completedChallenge: [],
  currentChallenge: [],
  hasCompletedDaily: false,
  hasPlayed: false,
  isLoading: false,
  step: 0,
  totalCompletion: 0,
  triviaQuestions: [],
}

const started = (state: DailyChallengeState): DailyChallengeState => ({ ...state, isLoading: true })
const failed = (state: DailyChallengeState, { payload }: { payload: { name: string; message: unknown } }) => ({
  ...state,
  isLoading: false,
  [payload.name]: payload.message,
})
const setQuestions = (state: DailyChallengeState, { payload }: { payload: TriviaQuestion[] }) => ({
  ...state,
  triviaQuestions: payload,
  isLoading: false,
})

export const dailyChallengeReducer = slice(initial, {
  GET_CHALLENGE: started,
  GET_CHALLENGE_SUCCESS: (state, { payload }: { payload: DailyChallengeData }) => ({
    ...state,
    hasPlayed: Boolean(payload.hasPlayed),
    totalCompletion: payload.completedChallenge ?? 0,
    completedChallenge: payload.completed?.data ?? [],
    step: payload.step ?? 0,
    currentChallenge: payload.detail?.data ?? [],
    isLoading: false,
  }),
  GET_CHALLENGE_FAIL: failed,
  GET_TRIVIA: started,
  GET_TRIVIA_FREEPLAY: started,
  GET_TRIVIA_SUCCESS: setQuestions,
  GET_TRIVIA_FREEPLAY_SUCCESS: setQuestions,
  GET_TRIVIA_FAIL: failed,
  GET_TRIVIA_FREEPLAY_FAIL: failed,
  POST_TRIVIA_SUCCESS: (state, { payload }: { payload: boolean }) => ({ ...state, hasCompletedDaily: payload }),
  SELECT_CHALLENGE: (state, { payload }: { payload: DailyChallengeState['selectedChallenge'] }) => ({
    ...state,
    selectedChallenge: payload,
  }),
  HAS_PLAYED: (state) => ({ ...state, hasPlayed: true }),
  GET_TODAY: (state, { payload }: { payload: unknown }) => ({ ...state, today: payload }),
})
