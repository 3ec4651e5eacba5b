/** What a screen reader says of a place that something still comes to. */
export const waiting = { role: 'progressbar', 'aria-busy': true, 'aria-label': 'Memuat' } as const
