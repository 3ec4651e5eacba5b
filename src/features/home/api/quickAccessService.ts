import { FETCH } from '@/data/fetch'

export const quickAccessService = {
  get: () => FETCH.getQuickActions({ requestName: 'quickActions' }),
}
