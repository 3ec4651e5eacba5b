import { HeaderNews } from '@/ui/headers/HeaderNews'
import type { AppHeaderProps } from './AppHeader.types'

/** The header of the instalment's payment status: as over the news, but it closes. */
export const HeaderJorfPayment = (props: AppHeaderProps) => (
  <HeaderNews {...props} leftIcon="close" setsStatusBar={false} />
)
