import { useState } from 'react'
import { View } from 'react-native'
import { Button } from '@/ui/buttons/Button'
import { FullWidthImage } from '@/ui/pictures/FullWidthImage'
import { PopupBanner } from '@/ui/popups/PopupBanner'
import { ScrollHint } from '@/ui/terms/ScrollHint'
import type { Samples } from './basics'
import { picture } from './texts'

function Promotions() {
  const [visible, setVisible] = useState(false)
  const close = () => setVisible(false)
  return (
    <View style={{ gap: 24 }}>
      <FullWidthImage source={picture('event-touring')} />
      <FullWidthImage source={picture('event-touring')} ratio={0.25} />
      <View style={{ height: 56 }}>
        <ScrollHint onPress={() => {}} />
      </View>
      <Button full text="Buka promo" onPress={() => setVisible(true)} />
      <PopupBanner
        banner={{ id: 1, banner_image: picture('popup-service') }}
        visible={visible}
        onClose={close}
        onDetail={close}
      />
    </View>
  )
}

export const promotions: Samples = { Promotions }
