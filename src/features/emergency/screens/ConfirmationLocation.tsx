import { useEffect, useEffectEvent, useRef } from 'react'
import { AppState } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { RootNavigation } from '@/data/navigation/root'
import { geoLocation } from '@/device/maps/position'
import { requestPermissions } from '@/device/system/permissions'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { appMetrics } from '@/ui/theme'
import { serviceChanged } from '../api'
import type { ConfirmationLocationParams } from '../params'

const SIDE = 0.65 * appMetrics.screenWidth
const PICTURE = { imgName: 'iconFail', imgStyle: { width: SIDE, height: SIDE } }
const SERVICES_OFF = 5

const leave = () => RootNavigation.reset('Dashboard')

/** Runs when the app comes back to the front. */
function useReturn(run: () => void) {
  const last = useRef(AppState.currentState)
  const returned = useEffectEvent(run)
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active' && last.current !== 'active') returned()
      last.current = state
    })
    return () => listener.remove()
  }, [])
}

/** Help can't be sent to an unknown place: what stands in the way, and how to put it right. */
export function ConfirmationLocation({ navigation, route }: ScreenProps<ConfirmationLocationParams>) {
  const isGps = Boolean(route.params?.isGps)
  // Somebody may have left while the phone was looking for its place.
  const reopen = () => navigation.isFocused() && navigation.replace('EmergencyServiceForm')
  const reopenIfAllowed = async () => {
    const status = await requestPermissions.checkGeoLocationPermissions()
    if (status === requestPermissions.RESULTS.GRANTED) reopen()
  }
  useReturn(() => void reopenIfAllowed())

  /** Asks once more: only the phone knows whether that is possible again. Else the settings help. */
  const allow = async () => {
    if (await requestPermissions.requestGeoLocationPermissions()) reopen()
    else await requestPermissions.openDeviceSettings()
  }
  const activate = async () => {
    try {
      await geoLocation.getCurrentPosition()
    } catch (error) {
      if ((error as { code?: number } | null)?.code === SERVICES_OFF) return
    }
    reopen()
  }

  return (
    <ConfirmationTemplate
      {...PICTURE}
      title="Proses Servis Darurat Tidak Dapat Dilanjutkan"
      description={
        isGps
          ? 'Aktifkan lokasi GPS perangkat kamu untuk dapat melanjutkan pemesanan servis darurat'
          : 'Servis darurat memerlukan akses lokasi kamu. Klik ‘IZINKAN’ untuk membuka akses aplikasi ke lokasimu ya.'
      }
      footerTransparent
      footerOptions={{
        buttonFlexDirection: 'column',
        button: [
          isGps
            ? { text: 'Aktifkan', full: true, onPress: activate }
            : { text: 'Izinkan Akses Lokasi', full: true, onPress: allow },
          { text: 'Keluar', full: true, bordered: true, onPress: leave },
        ],
      }}
    />
  )
}

/** Nobody can come: the call has ended. */
export function EmergencyMechanicConfirmation() {
  useEffect(serviceChanged, [])
  return (
    <ConfirmationTemplate
      {...PICTURE}
      title="Mekanin Belum Tersedia Di Kotamu"
      description="Maaf mekanik belum tersedia di kotamu saat ini. Tunggu pembaharuan selanjutnya ya."
      footerOptions={{ button: [{ text: 'Selesai', full: true, onPress: leave }] }}
    />
  )
}
