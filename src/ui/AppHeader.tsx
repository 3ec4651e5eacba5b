import { HeaderBase } from '@/ui/HeaderBase'
import { HeaderConvert } from '@/ui/HeaderConvert'
import { HeaderJorfPayment } from '@/ui/HeaderJorfPayment'
import { HeaderNews } from '@/ui/HeaderNews'
import { HeaderProfile } from '@/ui/HeaderProfile'
import { HeaderSearch } from '@/ui/HeaderSearch'
import type { AppHeaderProps } from './AppHeader.types'

export { type AppHeaderProps, AppHeaderType, type HeaderOptions } from './AppHeader.types'

const designs = {
  base: HeaderBase,
  search: HeaderSearch,
  profile: HeaderProfile,
  convert: HeaderConvert,
  news: HeaderNews,
  jorfPayment: HeaderJorfPayment,
}

/** The header of a page, in the design that its kind names. */
export function AppHeader(props: AppHeaderProps) {
  const Design = designs[props.headerType ?? 'base'] ?? HeaderBase
  return <Design {...props} />
}
