/** Tells at the foot of the page how far the papers of a new motorcycle are. */
export const BottomInfoStickerSection = () => null
