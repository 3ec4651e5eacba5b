export interface ShimmerProps {
  width: number
  height: number
  /** The gradient of the band. */
  fill: string
}
