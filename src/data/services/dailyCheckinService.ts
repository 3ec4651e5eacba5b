import { FETCH } from '@/data/fetch'

export const dailyCheckinService = {
  getData: () => FETCH.getDailyCheckInData({ requestName: 'dailyCheckInData' }, {}),
  toggleReminder: (daily_login_id: number | string) =>
    FETCH.setDailyCheckInRemider({ requestName: 'dailyCheckInReminder' }, { daily_login_id }),
  triggerCheckIn: (daily_login_id: number | string) =>
    FETCH.setDailyCheckIn({ requestName: 'triggerDailyCheckIn' }, { daily_login_id }),
}
