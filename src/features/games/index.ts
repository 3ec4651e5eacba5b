export {
  type JourneyRangeOption,
  JourneySheetContainer,
  type JourneySheetHandle,
} from './components/JourneySheetContainer'
