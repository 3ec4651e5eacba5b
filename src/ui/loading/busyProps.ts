/** Props for everything shown while a page loads: a screen reader says "Memuat". */
export const busyProps = { role: 'progressbar', 'aria-busy': true, 'aria-label': 'Memuat' } as const
