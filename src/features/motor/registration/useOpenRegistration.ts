import type { ScreenNavigation } from '@/data/navigation/feature'
import { ignoreShownError } from '../popups'
import { useMotorCreationAPI } from '../useMotorCreationAPI'
import { openProvincePicker, type Province, showWrongProvince } from './province'

interface MotorNumbers {
  engine_number?: string
  vehicle_number?: string
}

/**
 * Returns a function that opens the registration form for an engine number. If the sales records don't contain that
 * number, the user is asked where the motorcycle was bought.
 */
export function useOpenRegistration(navigation: ScreenNavigation) {
  const { checkEngineMotor } = useMotorCreationAPI(navigation)
  const openRegistration = (
    { engine_number, vehicle_number = '' }: MotorNumbers,
    province?: Province,
  ): Promise<void> => {
    const retryWithProvince = () => {
      if (province) showWrongProvince()
      openProvincePicker(navigation, province?.id, (chosen) => {
        navigation.goBack()
        openRegistration({ engine_number, vehicle_number }, chosen)
      })
    }
    return checkEngineMotor(
      { engine_number, province: province?.name, province_id: province?.id },
      { motorData: { engine_number, vehicle_number }, onPressOk: retryWithProvince },
    ).catch(ignoreShownError)
  }
  return (motor: MotorNumbers) => openRegistration(motor)
}
