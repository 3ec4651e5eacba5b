/** The daily check-in programme as one person stands in it. */
export interface DailyCheckInData {
  id: number
  title: string
  /** Progress as "2/7" within a short text. */
  subtitle: string
  info: string | null
  help: { title: string; content: string[] }
  button: { check_in: { is_active: boolean }; remember: { is_active: boolean } }
  /** The days of the current run; `status` is true once a day was claimed. */
  tracker: { day: string; reward: string | number; status: boolean }[]
}

export interface DailyCheckInReward {
  /** Anything but "VOUCHER" means points. */
  reward_type: 'VOUCHER' | 'POINT'
}
