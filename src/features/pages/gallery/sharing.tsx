import { View } from 'react-native'
import { showToast } from '@/device/messages/toast'
import { Button } from '@/ui/buttons/Button'
import { Text } from '@/ui/kit/Text'
import { SheetContainer } from '@/ui/sharing/PdfSheet'
import { ShareContainer } from '@/ui/sharing/ShareContainer'
import { useFormSheet } from '@/ui/sheets/FormSheet'
import TooltipComponent from '@/ui/tour/TooltipComponent'
import { TourGuideZone } from '@/ui/tour/TourGuideZone'
import { useTourGuideController } from '@/ui/tour/useTourGuideController'
import type { Samples } from './basics'
import { LONG, LONG_TITLE, picture } from './texts'

const Share = () => {
  const [pictureSheet, textSheet, documentSheet] = [useFormSheet(), useFormSheet(), useFormSheet()]
  const done = () => showToast('Dibagikan')
  return (
    <View style={{ gap: 16 }}>
      <Button full text="Bagikan Gambar" onPress={pictureSheet.open} />
      <Button full text="Bagikan Teks" onPress={textSheet.open} />
      <Button full text="Bagikan Dokumen" onPress={documentSheet.open} />
      <ShareContainer
        showSheet={pictureSheet.visible}
        onSheetClose={pictureSheet.close}
        onFinishShare={done}
        shareableSubtitle="Kamu bisa bagikan ke teman dan komunitas kamu lho!"
        shareableImgUrl={picture('event-touring')}
        shareableLink="https://dealer.example/event/7"
      />
      <ShareContainer showSheet={textSheet.visible} onSheetClose={textSheet.close} shareableSubtitle={LONG} />
      <SheetContainer
        showSheet={documentSheet.visible}
        onSheetClose={documentSheet.close}
        onFinishShare={done}
        shareableTitle="Nota Servis"
        shareableSubtitle="Nota servis Velmo Sora 125, B 4821 KXT"
        pdfPreviewUrl={picture('document-receipt')}
      />
    </View>
  )
}

const stepText = (step: number, title: string, desc: string) =>
  JSON.stringify({ title, desc, showPagination: true, step, maxStep: 4 })

const Tour = () => {
  const { canStart, start } = useTourGuideController('gallery')
  return (
    <View style={{ gap: 24 }}>
      <Button full disabled={!canStart} text="Mulai Tur" onPress={() => start()} />
      <TourGuideZone tourKey="gallery" zone={1} text={stepText(1, 'Kirava Poin', 'Lihat poin Kamu di sini.')}>
        <Text>Zona satu</Text>
      </TourGuideZone>
      <TourGuideZone tourKey="gallery" zone={2} text={stepText(2, LONG_TITLE, LONG)}>
        <Text>Zona dua</Text>
      </TourGuideZone>
      <TourGuideZone tourKey="gallery" zone={3} text="tanpa isi" shape="circle" style={{ alignSelf: 'center' }}>
        <Text>Zona tiga</Text>
      </TourGuideZone>
      <TourGuideZone tourKey="gallery" zone={4} text={stepText(4, 'Selesai', 'Selamat berkendara!')}>
        <Text>Zona empat</Text>
      </TourGuideZone>
      <TooltipComponent
        isFirstStep={false}
        isLastStep={false}
        currentStep={{ text: stepText(2, 'Tanpa label', 'Tombol biasa') }}
        handleNext={() => {}}
        handlePrev={() => {}}
        handleStop={() => {}}
      />
    </View>
  )
}

export const sharing: Samples = { Share, Tour }
