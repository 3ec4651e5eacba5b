export interface OrvelpayHistoryProps {
  /** "pending" leaves only payments that are not decided yet. */
  status?: string
  /** Where the list stands, for the way back from one of its payments. */
  currentScreen?: string
  tabIndex?: number
  mainTabIndex?: number
}

export function OrvelpayHistory(_: OrvelpayHistoryProps) {
  return null
}
