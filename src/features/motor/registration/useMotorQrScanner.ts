import { useNavigation } from '@react-navigation/native'
import { blocking } from '@/data/blocking'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { useCheckMotorQrMutation } from '../api/changes'
import { motorService } from '../api/motorService'
import { scanOutcome } from '../rules/scans'
import { useMotor } from '../useMotor'
import { chooseProvince, type Province, wrongProvince } from './province'
import { type CameraRef, useScanner } from './useScanner'

/** The code on a motorcycle, with what is known of it already. */
interface MotorScan {
  qr_data: string
  engine_number?: string
  /** The dealer that sold it. */
  md?: string
  province?: Province
}

type OfferRetry = (error: unknown, again: () => Promise<unknown>) => void

/** From the code on a motorcycle to its registration, by way of the province of its sale where the records need it. */
export function useMotorCode(offerRetry: OfferRetry) {
  const navigation = useNavigation<ScreenNavigation>()
  const { motorAction, checkEngineMutation } = useMotor(navigation)
  const { mutateAsync: checkCode } = useCheckMotorQrMutation()

  const validateQrCode = async (scan: MotorScan): Promise<void> => {
    const { province, md: dealer, ...code } = scan
    const bought = province && { province: province.name, province_id: province.id }
    try {
      const { engine_number, md } = await checkCode({
        ...code,
        ...(province ? { province, province_id: province.id } : { md: dealer }),
      })
      const { data } = await checkEngineMutation.mutateAsync({ version: '2022', engine_number, ...(bought ?? { md }) })
      const motorData = { ...data, engine_number, vehicle_number: '' }
      motorAction.navigateToPrepopulatedMotorForm(motorData, 'default', { is_tracking: false, tracking_data: {} })
    } catch (error) {
      handleFailure(error, scan)
    }
  }

  const handleFailure = (error: unknown, scan: MotorScan) => {
    const outcome = scanOutcome(error, Boolean(scan.province))
    if (outcome.kind === 'lost') offerRetry(outcome.error, () => validateQrCode(scan))
    if (outcome.kind === 'province') {
      if (outcome.isWrong) wrongProvince()
      navigateToSelectProvince(scan)
    }
    if (outcome.kind === 'failed') {
      const { title, description } = outcome
      navigation.navigate('ScannerAddMotorFail', { type: 'qr-fail', title, description })
    }
  }

  const navigateToSelectProvince = (scan: MotorScan) =>
    chooseProvince(navigation, scan.province?.id, (province) => blocking(validateQrCode)({ ...scan, province }))

  return validateQrCode
}

export function useMotorQrScanner(cameraRef?: CameraRef) {
  const validateQrCode = useMotorCode((error, again) => offerRetry(error, again))
  const { offerRetry, ...scanner } = useScanner((qr_data) => validateQrCode({ qr_data }), cameraRef)
  return scanner
}

/** Only tells the page before it which engine number the code stands for. */
export function useEngineNumberScanner(fillEngineNumber?: (engineNumber: string) => void, cameraRef?: CameraRef) {
  const navigation = useNavigation<ScreenNavigation>()

  const read = async (qr_data: string): Promise<void> => {
    try {
      const { data } = await motorService.checkMotorQR({ qr_data })
      if (!data?.engine_number) return navigation.navigate('ScannerAddMotorFail')
      fillEngineNumber?.(data.engine_number)
      navigation.goBack()
    } catch (error) {
      const outcome = scanOutcome(error, false)
      if (outcome.kind === 'lost') offerRetry(error, () => read(qr_data))
      else if (outcome.kind !== 'over') navigation.navigate('ScannerAddMotorFail')
    }
  }
  const { offerRetry, ...scanner } = useScanner(read, cameraRef)
  return scanner
}
