export { JOURNEY_PERIODS, JourneySheetContainer, type JourneySheetHandle } from './journey/JourneySheetContainer'
export { GamesButton } from './web/GamesButton'
