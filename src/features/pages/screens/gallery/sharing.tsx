import { useState } from 'react'
import { View } from 'react-native'
import { showToast } from '@/device/toast'
import { Button } from '@/ui/kit/Button'
import { ShareContainer } from '@/ui/ShareContainer'
import { SheetContainer } from '@/ui/SheetContainer'
import type { Samples } from './basics'
import { LONG, picture } from './texts'

const Share = () => {
  const [shown, setShown] = useState<'picture' | 'text' | 'document'>()
  const close = () => setShown(undefined)
  const done = () => showToast('Dibagikan')
  return (
    <View style={{ gap: 16 }}>
      <Button full text="Bagikan Gambar" onPress={() => setShown('picture')} />
      <Button full text="Bagikan Teks" onPress={() => setShown('text')} />
      <Button full text="Bagikan Dokumen" onPress={() => setShown('document')} />
      <ShareContainer
        showSheet={shown === 'picture'}
        onSheetClose={close}
        onFinishShare={done}
        shareableSubtitle="Kamu bisa bagikan ke teman dan komunitas kamu lho!"
        shareableImgUrl={picture('event-touring')}
        shareableLink="https://rodana.example/event/7"
      />
      <ShareContainer showSheet={shown === 'text'} onSheetClose={close} shareableSubtitle={LONG} />
      <SheetContainer
        showSheet={shown === 'document'}
        onSheetClose={close}
        onFinishShare={done}
        shareableTitle="Nota Servis"
        shareableSubtitle="Nota servis Velmo Sora 125, B 4821 KXT"
        pdfPreviewUrl={picture('document-receipt')}
      />
    </View>
  )
}

export const sharing: Samples = { Share }
