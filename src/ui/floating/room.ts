/** So much a page leaves free at its end, for what lies there to be scrolled clear of what floats. */
export const FLOATING_ROOM = 100
