import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'

export const PERSONALITY_QUIZ_QUERY_KEY = 'personalityQuiz'

export const usePersonalityQuizQuery = () =>
  useQuery({ queryKey: [PERSONALITY_QUIZ_QUERY_KEY], queryFn: () => FETCH.getPersonality() })
