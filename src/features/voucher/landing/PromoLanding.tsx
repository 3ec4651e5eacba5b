import type { ScreenProps } from '@/data/navigation/feature'
import type { LandingParams } from '../params'
import { VoucherLanding } from './VoucherLanding'
import { VoucherLandingContainer } from './VoucherLandingContainer'

/** Whoever wants something certain gets the tabs; whoever looks around, the catalogue. */
export const PromoLanding = (props: ScreenProps<LandingParams>) =>
  Object.values(props.route.params ?? {}).some((given) => given !== undefined) ? (
    <VoucherLandingContainer {...props} />
  ) : (
    <VoucherLanding />
  )
