/** Space that a page leaves free at its end, so that its last content can be scrolled clear of floating buttons. */
export const FLOATING_BUTTON_SPACE = 100
