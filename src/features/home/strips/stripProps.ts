/** A strip of products, which the home page's tour points at. */
export interface StripProps {
  /** Place in the tour. */
  zone?: number
  tourKey?: string
}
