/** What the home page reminds of: bookings, motorcycles, surveys and more. */
export const REMINDERS_KEY = ['quickAccess'] as const
