/** For whatever stands in while a page loads: a screen reader says "Memuat". */
export const waiting = { role: 'progressbar', 'aria-busy': true, 'aria-label': 'Memuat' } as const
