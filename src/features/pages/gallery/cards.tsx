import { View } from 'react-native'
import { CardCommunity } from '@/ui/cards/CardCommunity'
import { CardGrade } from '@/ui/cards/CardGrade'
import { CardDetail, type MotorDetail } from '@/ui/cards/CardMotorDetail'
import { CardSquare } from '@/ui/cards/CardSquare'
import { CardWide } from '@/ui/cards/CardWide'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'
import { EmptyList } from '@/ui/fallbacks/EmptyList'
import { MainDealerContact } from '@/ui/places/MainDealerContact'
import { CustomerVoiceRatingToast } from '@/ui/popups/CustomerVoiceRatingToast'
import { TestRideBadge } from '@/ui/products/TestRideBadge'
import { HorizontalScroll } from '@/ui/scrolling/HorizontalScroll'
import { InfoTnc } from '@/ui/terms/InfoTnc'
import { InfoTnc_v2 } from '@/ui/terms/InfoTnc_v2'
import type { Samples } from './basics'
import { LONG, LONG_TITLE, picture } from './texts'

const Wide = () => (
  <>
    <CardWide image="insurance" title="Iam title" description="iam description" point={200} />
    <CardWide image="insurance" title="Iam title" category="Entertaint" description="iam description" />
    <CardWide image="insurance" title="Iam title" category="Category" date="Berlaku hingga 2020" />
    <CardWide
      image="iconDailyChallenge"
      imageIsSvg
      title="Iam title"
      description="Mainkan tantangan hari ini untuk mendapatkan poin dan tukarkan dengan promo menarik."
    />
    <CardWide image="insurance" imageIsFull description="iam description" point={200} />
    <View style={{ width: 100 }}>
      <CardWide image="insurance" imageCaption="Img Caption" imageIsFull description="iam description" point={200} />
    </View>
    <CardWide image="insurance" title={LONG_TITLE} description={LONG} point={9_999_999_999_999} arrowRightIcon />
    <CardWide title="Tanpa gambar" description="Hanya teks" onPress={() => {}} arrowRightIcon />
    <CardWide image={picture('tips-rain')} imgIsBanner title="Kuis Kepribadian" description="Motor mana yang cocok?" />
    <CardWide image={picture('news-road')} imageIsUrl imageIsHalf title="Setengah" description="Gambar lebih lebar" />
    <CardWide image="insurance" imageSquare={72} title="Persegi" description="Gambar di dalam kartu" />
  </>
)

const MOTOR: MotorDetail = {
  engine_number: 'KB11E1234567',
  assembly_year: 2024,
  series: 'Velmo Sora 125 CBS Fashion Special Edition',
  mileage: 1_234_567,
  vehicle_number: 'B4821KXT',
  stnk_date: '2029-02-05',
  purchase_date: '2024-02-05',
  is_ev: true,
  BatterySerialID: [],
  batterySerialId: [
    { id: 1, battery_serial_number: 'VLM-BAT-2024-000481' },
    { id: 2, battery_serial_number: 'VLM-BAT-2024-000482' },
  ],
  chargerId: 'VLM-CHG-2024-118',
}

const Cards = () => (
  <>
    <CardDetail data={MOTOR} handleUpdate={() => {}} />
    <CardDetail data={null} />
  </>
)

const Tiles = () => (
  <>
    <HorizontalScroll havePadding style={{ marginHorizontal: -16 }}>
      <CardSquare />
      <CardSquare title="Servis" iconName={picture('voucher-service')} iconIsURL />
      <CardSquare title="Makanan & Minuman Kekinian" iconName="iconPromo" />
      <CardSquare title="Pulsa" iconName="iconSms" />
      <CardSquare title="Hiburan" iconName="iconHelmet" />
    </HorizontalScroll>
    <CardCommunity
      communityItem={{
        id: 1,
        community_logo: picture('community-1'),
        community_name: 'Velmo Sora Riders',
        region_name: 'Jakarta Selatan',
      }}
    />
    <CardCommunity
      communityItem={{ id: 2, community_name: LONG_TITLE, region_name: 'Kabupaten Kepulauan Siau Tagulandang Biaro' }}
    />
    <CardGrade
      title="Sertifikasi Grade Motor"
      prefix="GRADE"
      value="A"
      buttonLabel="Lihat Sertifikat"
      onPressButton={() => {}}
    />
    <CardGrade title="Sertifikasi Grade Motor" emptyMessage={`Motor Kamu belum dinilai.\n${LONG}`} />
    <InfoTnc title="Syarat Dan Ketentuan" data={['Datang 15 menit lebih awal.', LONG]} />
    <InfoTnc_v2 title="Syarat Dan Ketentuan" data={['Datang 15 menit lebih awal.', LONG]} style={{ marginTop: 24 }} />
    <View style={{ gap: 24, marginTop: 24 }}>
      <CustomerVoiceRatingToast onPressStarRating={() => {}} />
      <MainDealerContact {...CONTACT} />
      <MainDealerContact {...CONTACT} useRedIcon />
      <TestRideBadge />
    </View>
  </>
)

const CONTACT = {
  phone: '0210000001',
  sms: '081234567890',
  email: 'halo@dealer.example',
  whatsapp: '081234567890',
  website: 'https://dealer.example',
  googleMapsURL: { latitude: -6.2, longitude: 106.8 },
}

const Empty = () => (
  <>
    <CardEmpty imageName="emptyVoucher" text="Belum ada voucher" />
    <CardEmpty
      imageName="img-empty-result"
      actualSize
      title="Tidak ada hasil"
      text="Coba kata kunci lain, atau lihat semua merchant yang ada di sekitar lokasi Kamu saat ini."
      hasButton
      buttonText="Lihat Semua"
      onButtonPress={() => {}}
    />
    <CardEmpty title={LONG_TITLE} text={LONG} hasButton fullButton buttonText="Coba Lagi" />
    <EmptyList
      iconName="iconEmptyMagnifierGlass"
      iconType="png"
      headerTextEmpty="Produk tidak ditemukan"
      textEmpty="Coba cari produk lain."
      button
    />
    <EmptyList iconName="iconEmptyOrder" textEmpty="Keranjang Kamu masih kosong" button buttonText="Mulai Belanja" />
  </>
)

export const cards: Samples = { CardWide: Wide, Cards, Tiles, Empty }
