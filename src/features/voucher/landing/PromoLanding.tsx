import type { ScreenProps } from '@/data/navigation/feature'
import type { LandingParams } from '../params'
import { VoucherLanding } from './VoucherLanding'
import { VoucherTabs } from './VoucherTabs'

/** Whoever wants something certain gets the tabs; whoever looks around, the catalogue. */
export const PromoLanding = (props: ScreenProps<LandingParams>) =>
  Object.values(props.route.params ?? {}).some((given) => given !== undefined) ? (
    <VoucherTabs {...props} />
  ) : (
    <VoucherLanding />
  )
