import { FETCH } from '@/data/fetch'

export const personalityService = {
  getPersonality: () => FETCH.getPersonality({ requestName: 'personality' }, {}),
}
