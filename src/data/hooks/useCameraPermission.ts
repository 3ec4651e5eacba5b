import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { AppState } from 'react-native'
import { afterModal, hideModal, showModal } from '@/data/queue'
import { requestPermissions } from '@/device/system/permissions'

const { RESULTS } = requestPermissions

/** Asks for the camera, and once more when the person comes back from the system's settings. */
export function useCameraPermission(): boolean {
  const [isCameraPermissionGranted, setGranted] = useState(false)
  const isRequiredCheckCameraPermission = useRef(false)

  const openSettings = () => {
    isRequiredCheckCameraPermission.current = true
    afterModal(requestPermissions.openDeviceSettings)
  }
  const ask = useEffectEvent(async () => {
    if (await requestPermissions.requestCameraPermissions()) return setGranted(true)
    const status = await requestPermissions.checkCameraPermissions()
    if (status !== RESULTS.DENIED && status !== RESULTS.BLOCKED) return
    showModal({
      title: 'Akses Kamera Ditolak',
      text: 'Harap aktifkan izin kamera untuk mengambil gambar',
      iconName: 'iconFail',
      buttonYes: 'Pengaturan',
      onButtonPressYes: openSettings,
      buttonNo: 'Tutup',
      onButtonPressNo: hideModal,
    })
  })

  useEffect(() => {
    ask()
    const watch = AppState.addEventListener('change', (state) => {
      if (state !== 'active' || !isRequiredCheckCameraPermission.current) return
      isRequiredCheckCameraPermission.current = false
      ask()
    })
    return () => watch.remove()
  }, [])
  return isCameraPermissionGranted
}
