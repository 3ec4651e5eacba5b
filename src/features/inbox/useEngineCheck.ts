import type { ScreenNavigation } from '@/data/navigation/feature'
import { chooseProvince, type Province, useMotorCreationAPI, wrongProvince } from '@/features/motor'
import type { EngineNotice } from './openNotification'

/** From a message about a motorcycle to its form. Records that don't know it ask where it was bought. */
export function useEngineCheck(navigation: ScreenNavigation) {
  const { checkEngineMotor } = useMotorCreationAPI(navigation)
  const check = async ({ engine_number, vehicle_number = '' }: EngineNotice, province?: Province) => {
    const askProvince = () => {
      if (province) wrongProvince()
      chooseProvince(navigation, province?.id, (chosen) => {
        navigation.goBack()
        check({ engine_number, vehicle_number }, chosen)
      })
    }
    await checkEngineMotor(
      { version: '2022', engine_number, province: province?.name, province_id: province?.id },
      { motorData: { engine_number, vehicle_number }, onPressOk: askProvince },
    ).catch(() => {
      // Whatever failed has been told.
    })
  }
  return (motor: EngineNotice) => void check(motor)
}
