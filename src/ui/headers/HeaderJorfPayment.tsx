import { HeaderNews } from '@/ui/headers/HeaderNews'
import { appColors } from '@/ui/theme'
import type { AppHeaderProps } from './AppHeader.types'

/** The header of the instalment's payment status: as over the news, but it closes, and the page scrolls beneath it. */
export const HeaderJorfPayment = (props: AppHeaderProps) => (
  <HeaderNews {...props} leftIcon="close" setsStatusBar={false} ground={appColors.collection.main} />
)
