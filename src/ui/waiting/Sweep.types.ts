export interface SweepProps {
  width: number
  height: number
  /** The gradient of the band. */
  fill: string
}
