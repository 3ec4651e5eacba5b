/** Today's step of the daily check-in, to be claimed. */
export const DailyCheckInSection = () => null
