import { View } from 'react-native'
import { AppHeader, type AppHeaderProps } from '@/ui/AppHeader'
import { Text } from '@/ui/kit/Text'
import type { Samples } from './basics'

const rows: AppHeaderProps[] = [
  { title: 'Motor Saya', back: true },
  { title: 'Detail Motor', back: true, rightIcon: 'icon-qr' },
  { title: 'Pilih Pembayaran', back: true, inverted: true, invertedBlackText: true },
  { title: 'Masukkan Password', back: true, inverted: true },
  { title: 'Games', back: true, centerTitle: true, customBG: true, customRightIcon: <Text white>1.250 poin</Text> },
  {
    title: 'Riwayat Servis Motor Kesayangan Kamu Selama Setahun',
    back: true,
    rightIconList: [
      { icon: 'cartV2', iconType: 'svg', badgeCount: 3 },
      { icon: 'iconShare', iconType: 'png' },
    ],
  },
  { title: 'Ubah Motor', transparent: true, back: true, backIcon: 'iconBackBlack' },
  { title: 'Tanpa tombol kembali' },
  { headerType: 'search', back: true, searchProps: { placeholder: 'Cari kota' }, rightIcon: 'closeCircle' },
  { headerType: 'convert', back: true, rightIcon: 'iconInformationWhite' },
  { headerType: 'profile', profileData: { name: 'Budi Santoso' }, rightIcon: 'iconInformationWhite' },
]

const Headers = () => (
  <View style={{ gap: 16, margin: -16, backgroundColor: '#ddd' }}>
    {rows.map((row, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a fixed list of samples
      <AppHeader key={index} {...row} />
    ))}
    <View style={{ height: 80, backgroundColor: '#606267' }}>
      <AppHeader headerType="news" title="Berita" showShareButton />
    </View>
  </View>
)

export const headers: Samples = { Header: Headers }
