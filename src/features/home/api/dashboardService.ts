import { FETCH } from '@/data/fetch'

export const dashboardService = {
  getTileMenu: () => FETCH.getTileMenu({ requestName: 'getTileMenu' }, {}),
}
