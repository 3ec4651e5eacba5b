import { useState } from 'react'
import { View } from 'react-native'
import { Direction } from '@/ui/buttons/Direction'
import { MultiButton } from '@/ui/buttons/MultiButton'
import { BoldHtmlText } from '@/ui/html/BoldHtmlText'
import { Text } from '@/ui/kit/Text'
import { SimpleListItem } from '@/ui/lists/SimpleListItem'
import Chip from '@/ui/tabs/Chip'
import { AppVersion } from '@/ui/texts/AppVersion'
import { BubbleText } from '@/ui/texts/BubbleText'
import type { Samples } from './basics'
import { LoadingBar } from './components/LoadingBar'

const SHORT = 'Ajak Teman'
const LONG = 'Ajak Teman Sebanyak-banyaknya Sekarang'
const CHIPS = ['Semua', 'Servis', 'Sparepart', 'Aksesoris']

function Pieces() {
  const [selectedChip, setSelectedChip] = useState('Semua')
  return (
    <View style={{ gap: 24 }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {CHIPS.map((name) => (
          <Chip key={name} id={name} title={name} isSelected={name === selectedChip} onPress={setSelectedChip} />
        ))}
      </View>
      <MultiButton
        buttons={[
          { title: 'Kirava Poin', value: '1.250.000 poin', image: 'icon-kirava-poin' },
          { title: 'Voucher Saya yang masih berlaku', value: '3' },
        ]}
      />
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <Text bold>Voucher</Text>
        <Direction title="Lihat Cara Naik Level" />
      </View>
      <BoldHtmlText html="Tukar <b>500 poin</b> dengan <strong>servis gratis</strong>" />
      <View style={{ padding: 8, backgroundColor: '#ffaa00' }}>
        <BubbleText>{SHORT}</BubbleText>
        <BubbleText fontSize={30}>{LONG}</BubbleText>
      </View>
      <View>
        <SimpleListItem title="Bagaimana cara booking servis?" />
        <SimpleListItem title="Apakah saya bisa mengubah jadwal servis yang sudah disetujui oleh bengkel pilihan saya?" />
      </View>
      <LoadingBar visible width={300} />
      <AppVersion />
    </View>
  )
}

export const pieces: Samples = { Pieces }
