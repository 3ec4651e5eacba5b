import { FETCH } from '@/data/fetch'

export const gameService = {
  getProfileGame: () =>
    FETCH.getProfileGame({ requestName: 'getProfileGame', saveToredux: true, loadingType: 'block' }),
}
