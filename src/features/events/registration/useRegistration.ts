import { useAppSelector } from '@/data/store'
import { eventSelector } from '@/data/store/selectors'

/** The registration in progress. It keeps its own event: other pages may load another one meanwhile. */
export function useRegistration() {
  const event = useAppSelector((state) => state.event.eventDetail)
  const { selectedVehicle, ...person } = useAppSelector(eventSelector.getRegistrationData)
  return { event, person, motorcycles: selectedVehicle }
}
