import { useEffect, useRef } from 'react'
import type { CameraHandle } from '@/device/camera/camera'
import { startTrace, traceStop } from '@/device/reports/trace'
import { ScannerPage } from '@/ui/camera/ScannerPage'
import { useGlobalScan } from '../scan/useGlobalScan'

/** One scanner for all codes of the network. */
export function GlobalScanQr() {
  const camera = useRef<CameraHandle>(null)
  const { shouldReadBarCode, onBarcodeRead } = useGlobalScan(camera)
  useEffect(() => {
    startTrace('ScreenGlobalScan').then(traceStop)
  }, [])
  return (
    <ScannerPage
      title="Scan QR Code"
      hint="Pastikan QR Code terlihat jelas"
      camera={camera}
      shouldReadBarCode={shouldReadBarCode}
      onBarcodeRead={onBarcodeRead}
    />
  )
}
