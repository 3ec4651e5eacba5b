export {
  JOURNEY_PERIODS,
  type JourneyRangeOption,
  JourneySheetContainer,
  type JourneySheetHandle,
} from './journey/JourneySheetContainer'
export { GamesButton } from './web/GamesButton'
