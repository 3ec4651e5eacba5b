import { HeaderBase } from '@/ui/HeaderBase'
import type { AppHeaderProps } from './AppHeader.types'

export { type AppHeaderProps, AppHeaderType, type HeaderOptions } from './AppHeader.types'

export function AppHeader(props: AppHeaderProps) {
  return <HeaderBase {...props} />
}
