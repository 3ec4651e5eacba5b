/** What somebody did with the app over some time. Any member may be missing. */
export interface WrappedJourneySummary {
  point?: { gain?: number; origin?: { label: string; value: number; unit: string }[] }
  /** "torve", "h1", "h3" or another category. */
  voucher?: { type: string; amount: number }[]
  H1?: { count?: number }
  /** "torve_booking" is a service at a workshop, anything else one at home. */
  H2?: { type: string; count: number }[]
  H3?: { type: string; count: number }[]
}
