export {
  JOURNEY_PERIODS,
  type JourneyRangeOption,
  JourneySheetContainer,
  type JourneySheetHandle,
} from './components/JourneySheetContainer'
export { GamesButton } from './web/GamesButton'
