import { OrvelpayQris } from './OrvelpayQris'
import { OrvelpaySelectQR } from './OrvelpaySelectQR'

/** Lies over the dashboard's tabs: the choice of a code, and the payment that may follow. */
export const OrvelpayWallet = () => (
  <OrvelpayQris>
    <OrvelpaySelectQR />
  </OrvelpayQris>
)
