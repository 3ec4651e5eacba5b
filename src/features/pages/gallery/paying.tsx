import { useRef } from 'react'
import type { CameraHandle } from '@/device/camera/camera'
import { ScannerPage } from '@/ui/camera/ScannerPage'
import { QrisPage } from '@/ui/paying/QrisPage'
import type { PageSample } from './pages'
import { LONG, LONG_TITLE } from './texts'

const CODE = '00020101021226680016ID.CO.ORVEL.WWW011893600911002481260215ID10200248126530336054061850005802ID5906DEALER'

const Qris: PageSample = ({ navigation }) => (
  <QrisPage
    onBack={navigation.goBack}
    qr={CODE}
    title={LONG_TITLE}
    description="PKT-2026-0000481"
    expires="Batas Bayar: 14 Oktober 2026, 23:59:59"
    payment={{ secondsLeft: 3661, secondsToNextCheck: 0, checkStatus: async () => {} }}
    total={{ label: 'Total Pembayaran', value: 'Rp 1.234.567.890.123' }}
    howToPay={{ title: 'Cara Membayar', steps: [{ text: LONG }] }}
  />
)

const QrisMissing: PageSample = ({ navigation }) => (
  <QrisPage
    onBack={navigation.goBack}
    payment={{ secondsLeft: 0, secondsToNextCheck: 0, checkStatus: async () => {} }}
  />
)

const Scanner: PageSample = () => {
  const camera = useRef<CameraHandle>(null)
  return <ScannerPage title="Scan QR Code" camera={camera} shouldReadBarCode onBarcodeRead={() => {}} />
}

export const payingPages: Record<string, PageSample> = { Qris, QrisMissing, Scanner }
