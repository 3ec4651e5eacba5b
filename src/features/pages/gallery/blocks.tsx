import { View } from 'react-native'
import { alert } from '@/data/popups'
import { ButtonIcon } from '@/ui/buttons/ButtonIcon'
import { ButtonTipsTrick } from '@/ui/buttons/ButtonTipsTrick'
import { FloatingTipsTrick } from '@/ui/buttons/FloatingTipsTrick'
import { Accordion } from '@/ui/kit/Accordion'
import { Text } from '@/ui/kit/Text'
import { BlockWrapperV2 } from '@/ui/layout/BlockWrapperV2'
import { ContentWrapper } from '@/ui/layout/ContentWrapper'
import { Grid } from '@/ui/layout/Grid'
import { LineHorizontal } from '@/ui/layout/LineHorizontal'
import { Title } from '@/ui/layout/Title'
import { ContentList } from '@/ui/lists/ContentList'
import { LineContent } from '@/ui/lists/LineContent'
import { BaseSkeleton } from '@/ui/loading/BaseSkeleton'
import { ProgressBar } from '@/ui/progress/ProgressBar'
import { Tab, Tabs } from '@/ui/tabs/Tabs'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import type { Samples } from './basics'
import { BlockWrapper } from './components/BlockWrapper'
import { BoxSkeleton } from './components/BoxSkeleton'
import { ButtonList } from './components/ButtonList'
import { LoadingBar } from './components/LoadingBar'

const Sections = () => (
  <View style={{ gap: 8, margin: -16, backgroundColor: '#f5f4f9' }}>
    <BlockWrapper title="Title Block" rightText="Right Text" rightAction={() => alert('Click me')}>
      <Text>Block Wrapper Content</Text>
    </BlockWrapper>
    <BlockWrapperV2 titleFirstWord="Akses" titleNextWord="Cepat" rightText="Lihat Semua">
      <Text>Isi bagian</Text>
    </BlockWrapperV2>
    <BlockWrapperV2
      titleFirstWord="Rekomendasi Produk"
      titleNextWord="Untuk Kamu yang Suka Jalan Jauh"
      rightText="Lihat Semua"
    />
    <BlockWrapperV2 titleNextWord="Event di Sekitar Kamu" rightText="Lainnya" />
    <View style={{ padding: 24, backgroundColor: appColors.collection.white }}>
      <LineContent
        data={[
          { title: 'Nomor Booking', content: 'BK-20261014-0021' },
          { title: 'Nomor polisi', content: 'B 4821 KXT', sub: 'Velmo Sora 125' },
        ]}
      />
      <LineContent data={[{ title: 'Catatan', content: ['Rem depan berbunyi', 'Ganti oli'] }]} />
      <LineContent data={[{ title: 'Kilometer', content: '' }]} />
      <LineHorizontal />
      <ContentList
        content={[
          [
            { title: 'Tahun', value: '2024' },
            { title: 'Warna', value: 'Merah Metalik' },
          ],
          [{ title: 'Alamat Bengkel', value: 'Jl. Raya Pasar Minggu No. 12, Jakarta Selatan' }],
        ]}
      />
    </View>
    <View style={{ padding: 16 }}>
      <ContentWrapper title="Keluhan" innerTitle="Data Motor">
        <Text>Velmo Sora 125</Text>
      </ContentWrapper>
      <Title text="Syarat & Ketentuan" />
    </View>
  </View>
)

const Tips = () => (
  <View style={{ minHeight: 400, gap: 16 }}>
    <ButtonTipsTrick />
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      <ButtonIcon
        iconName="notifIcon"
        hasNotif
        backgroundColor={appColors.collection.main}
        style={{ padding: 5, borderRadius: 22 }}
        accessibilityLabel="Kotak masuk"
      />
      <ButtonIcon text="Sambungkan ke" subText="Facebook" backgroundColor="#3B5998" style={{ padding: 8 }} />
      <ButtonIcon text="Sambungkan ke" subText="Google" disabled backgroundColor="#DB4437" style={{ padding: 8 }} />
    </View>
    <FloatingTipsTrick />
  </View>
)

const Lists = () => (
  <View style={{ marginHorizontal: -16 }}>
    <Accordion
      expanded={0}
      style={{ margin: 16 }}
      dataArray={[
        { title: 'Bagaimana cara booking servis?', content: 'Pilih motor, bengkel dan jadwal, lalu tekan Booking.' },
        { title: 'Apakah saya bisa mengubah jadwal servis yang sudah disetujui bengkel?', content: 'Bisa.' },
      ]}
    />
  </View>
)

const Cells = () => (
  <Grid columns={3} gap={12}>
    {['Motor', 'Oli', 'Aksesoris', 'Jaket, sarung tangan dan helm', 'Sparepart'].map((name) => (
      <View key={name} style={{ ...appStyles.outlined, flexGrow: 1, padding: 12 }}>
        <Text>{name}</Text>
      </View>
    ))}
  </Grid>
)

const TabPages = () => (
  <View style={{ height: 560, gap: 16, marginHorizontal: -16 }}>
    <Tabs>
      <Tab heading="Dalam Proses">
        <Text center>Satu</Text>
      </Tab>
      <Tab heading="Riwayat">
        <Text center>Dua</Text>
      </Tab>
    </Tabs>
    <Tabs locked initialPage={1}>
      {['Semua Paket', 'Paket Saya', 'Riwayat Pembelian', 'Sedang Berjalan', 'Dibatalkan'].map((name) => (
        <Tab key={name} heading={name}>
          <Text center>{name}</Text>
        </Tab>
      ))}
    </Tabs>
  </View>
)

export const blocks: Samples = {
  BlockWrapper: Sections,
  Tips,
  Grid: Cells,
  List: Lists,
  Tabs: TabPages,
  LoadingBar: () => <LoadingBar visible width={appMetrics.screenWidth - 32} />,
  Skeleton: () => (
    <>
      <BaseSkeleton />
      <BoxSkeleton />
    </>
  ),
  ButtonList: () => <ButtonList title="Motor Saya" iconLeftName="iconVoucher" iconRightName="rightArrow" />,
  ProgressBar: () => <ProgressBar />,
}
