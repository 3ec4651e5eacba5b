import type { RouteParams } from '@/data/navigation/params'

type Screens = typeof import('@/features/account/screens') &
  typeof import('@/features/activity/screens') &
  typeof import('@/features/booking/screens') &
  typeof import('@/features/catalogue/screens') &
  typeof import('@/features/credit/screens') &
  typeof import('@/features/emergency/screens') &
  typeof import('@/features/events/screens') &
  typeof import('@/features/finder/screens') &
  typeof import('@/features/games/screens') &
  typeof import('@/features/help/screens') &
  typeof import('@/features/home/screens') &
  typeof import('@/features/home/banner/screens') &
  typeof import('@/features/homecoming/screens') &
  typeof import('@/features/inbox/screens') &
  typeof import('@/features/insurance/screens') &
  typeof import('@/features/location/screens') &
  typeof import('@/features/membership/screens') &
  typeof import('@/features/motor/screens') &
  typeof import('@/features/packages/screens') &
  typeof import('@/features/pages/screens') &
  typeof import('@/features/profile/screens') &
  typeof import('@/features/records/screens') &
  typeof import('@/features/search/screens') &
  typeof import('@/features/shop/screens') &
  typeof import('@/features/tradein/screens') &
  typeof import('@/features/visit/screens') &
  typeof import('@/features/voucher/screens') &
  typeof import('@/shell/dashboard/screens') &
  typeof import('@/shell/developer/screens')

/** What a page reads of its parameters; a page that reads none takes any. */
type Read<Screen> = Screen extends (props: infer Props) => unknown
  ? Props extends { route: { params: infer Params } }
    ? [Params] extends [undefined]
      ? unknown
      : Params
    : unknown
  : unknown
type Drawn = keyof Screens & keyof RouteParams

/** Pages that read other parameters than their routes declare. */
type Mistaken = { [Name in Drawn]: RouteParams[Name] extends Read<Screens[Name]> ? never : Name }[Drawn]

/** The compiler names them here. */
export const mistaken: Record<Mistaken, never> = {}

/** Names that open another page, and pages that the navigator has itself. */
type DrawnElsewhere =
  | 'BlankPage'
  | 'CommunityScreens'
  | 'ConvertPointForm'
  | 'MotorSearchEngine'
  | 'NotificationGateway'
  | 'ProfileSearchList'
  | 'ProfileSocialMedia'
  | 'UpdateScreen'

/** Routes whose screens nobody exports. The compiler names them here, and those of a feature that is missing at the top. */
export const undrawn: Record<Exclude<keyof RouteParams, keyof Screens | DrawnElsewhere>, never> = {}
