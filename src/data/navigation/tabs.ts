/** The tabs of `Dashboard`, in their order. They are opened by their bare names, like every other route. */
export const TABS = ['Landing', 'Activity', 'Services', 'Find', 'Profile'] as const
export type TabName = (typeof TABS)[number]
export const isTab = (name: string): name is TabName => (TABS as readonly string[]).includes(name)
