/** What somebody did with the app over some time. Any member may be missing. */
export interface WrappedJourneySummary {
  point?: { gain?: number; origin?: { label: string; value: number; unit?: string }[] | null } | null
  /** "torve", "h1", "h3" or another category. */
  voucher?: { type: string; amount: number }[] | null
  H1?: { count?: number } | null
  /** "torve_booking" is a service at a workshop, anything else one at home. */
  H2?: { type: string; count: number }[] | null
  H3?: { type: string; count: number }[] | null
}
