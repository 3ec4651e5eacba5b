/** What waits for the person now. */
export const QuickAccessSection = () => null
