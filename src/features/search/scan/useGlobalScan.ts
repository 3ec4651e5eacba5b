import type { RefObject } from 'react'
import { beginRegistration } from '@/data/addingMotor'
import { FETCH } from '@/data/fetch'
import { useNavigation } from '@/data/navigation/useNavigation'
import type { Failure } from '@/data/records/reply'
import { store } from '@/data/store'
import { userLocationSelector } from '@/data/store/selectors'
import type { CameraHandle } from '@/device/camera/camera'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { deviceInfoReady } from '@/device/system/deviceInfo'
import { openTestRide } from '@/features/events'
import { useMotorCode, useScanner } from '@/features/motor'
import { isUrl } from '@/helpers/texts'
import { outcomeOf, refusalOf, type ScanOutcome } from './outcome'

/** The backend knows every code of the network; the last known place goes along. */
async function classify(code: string) {
  const { uniqueId } = await deviceInfoReady
  const place = userLocationSelector(store.getState())
  return FETCH.checkQRGlobal(
    {},
    {
      qr_data: isUrl(code) ? { qr_url: code } : code,
      device_id: uniqueId,
      latitude: place?.latitude ?? null,
      longitude: place?.longitude ?? null,
    },
  )
}

/** Reads any code of the network and leads to the feature that it belongs to. */
export function useGlobalScan(camera: RefObject<CameraHandle | null>) {
  const navigation = useNavigation()
  const registerMotor = useMotorCode((error, again) => offerRetry(error, again))

  const follow = async (code: string, outcome: ScanOutcome) => {
    if ('event' in outcome && outcome.event)
      appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.scanQRviaDashboard, { ...outcome.event })
    if (outcome.kind === 'open') navigation.navigate(outcome.route, outcome.params)
    if (outcome.kind === 'back') navigation.goBack()
    if (outcome.kind === 'motor') {
      const { engine_number, md } = outcome
      await beginRegistration()
      await registerMotor({ qr_data: code, engine_number, md })
    }
    if (outcome.kind === 'testRide') await openTestRide(navigation, outcome.checkIn)
  }

  const { offerRetry, ...scanner } = useScanner(async (code) => {
    const outcome = await classify(code).then(
      (reply) => outcomeOf(code, reply),
      (failure: Failure) => refusalOf(failure),
    )
    await follow(code, outcome)
  }, camera)
  return scanner
}
