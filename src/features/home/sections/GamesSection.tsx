/** The floating button of the games. */
export const GamesSection = () => null
