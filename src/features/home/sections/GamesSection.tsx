import { GamesButton } from '@/features/games'

/** The floating button of the games. */
export const GamesSection = () => <GamesButton sheetMax={200} />
