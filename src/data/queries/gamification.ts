import { useQuery } from '@tanstack/react-query'
import { gameService } from '@/data/services/gameService'
import { gamificationService } from '@/data/services/gamificationService'
import { personalityService } from '@/data/services/personalityService'
import { useAuthRedux } from './useAuthRedux'

export const GAME_QUERY_KEY = 'game'
export const PERSONALITY_QUIZ_QUERY_KEY = 'personalityQuiz'

export const gamificationQueryKeys = {
  all: ['gamification'] as const,
  triviaTipsCategories: () => [...gamificationQueryKeys.all, 'triviaTipsCategories'] as const,
}

export function useTriviaTipsCategoryQuery() {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: gamificationQueryKeys.triviaTipsCategories(),
    queryFn: gamificationService.getTriviaTipsCategories,
    enabled: isLogin,
  })
}

/** Game points and web games. It asks only when told to: its screens refetch whenever they come to the front. */
export const useGameQuery = () =>
  useQuery({ queryKey: [GAME_QUERY_KEY], queryFn: gameService.getProfileGame, enabled: false })

export const usePersonalityQuizQuery = () =>
  useQuery({ queryKey: [PERSONALITY_QUIZ_QUERY_KEY], queryFn: personalityService.getPersonality })
