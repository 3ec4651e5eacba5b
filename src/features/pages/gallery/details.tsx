import { useRef, useState } from 'react'
import { View } from 'react-native'
import { alert } from '@/data/popups'
import { TimerCard } from '@/features/voucher'
import { formatPrice } from '@/helpers/numbers'
import { Button } from '@/ui/buttons/Button'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Accordion } from '@/ui/lists/Accordion'
import { AccordionV2 } from '@/ui/lists/AccordionV2'
import { FoldabSegment } from '@/ui/lists/FoldabSegment'
import { FoldabSegmentV2 } from '@/ui/lists/FoldabSegmentV2'
import { CardPrice } from '@/ui/paying/CardPrice'
import { FooterPrice } from '@/ui/paying/FooterPrice'
import { Status } from '@/ui/paying/InsuranceStatus'
import { PayFooter } from '@/ui/paying/PayFooter'
import { PriceList } from '@/ui/paying/PriceList'
import { CardQr } from '@/ui/qr/CardQr'
import { QRMember } from '@/ui/qr/QRMember'
import { QRMemberSheet, type QRMemberSheetHandle } from '@/ui/qr/QRMemberSheet'
import { HorizontalScroll } from '@/ui/scrolling/HorizontalScroll'
import { Chips } from '@/ui/tabs/Chips'
import { ScrollableTabBar } from '@/ui/tabs/ScrollableTabBar'
import { TabCategory } from '@/ui/tabs/TabCategory'
import { TabItem } from '@/ui/tabs/TabItem'
import { Tab, Tabs } from '@/ui/tabs/Tabs'
import { appColors } from '@/ui/theme'
import type { Samples } from './basics'
import { LONG, LONG_TITLE } from './texts'

const Prices = () => (
  <View style={{ gap: 24 }}>
    <PriceList
      title="Ringkasan Biaya"
      priceFormating={formatPrice}
      data={[
        { text: 'Paket servis lengkap Velmo Sora 125 dengan penggantian oli mesin dan oli transmisi', value: 185_000 },
        { title: 'Kampas rem depan', value: 1_234_567_890_123 },
        { text: 'Voucher servis', value: 50_000, min: true },
        { text: 'Diskon', value: 10, is_percentage: true },
        { text: 'Belum diketahui', value: null },
        { text: 'Total', value: 135_000, is_final: true },
      ]}
    />
    <View style={{ marginHorizontal: -16, gap: 24 }}>
      <CardPrice title="Harga" price="Rp 185.000" button="Lanjut" handlePrees={() => alert('Lanjut')} />
      <CardPrice title="* Estimasi Harga" price={formatPrice(1_234_567_890_123)} button="SUBMIT" disableNext />
      <FooterPrice value="Rp 350.000" showCountdown countdown={5} />
      <FooterPrice title="Total Pembayaran Tiket" hasStar value={formatPrice(1_234_567_890_123)} isButtonDisable />
      <PayFooter method={{ code: 'qris', title: 'QRIS' }} price="Rp 350.000" onPress={() => alert('Lanjut Bayar')} />
    </View>
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      <TimerCard seconds={3725} />
      <TimerCard seconds={999_999} isReverseColor />
      {['pending', 'ACCEPTED', 'active', 'dibatalkan oleh pihak asuransi'].map((status) => (
        <Status key={status} status={status} />
      ))}
    </View>
  </View>
)

const Folds = () => {
  const [passenger, setPassenger] = useState(true)
  return (
    <View style={{ gap: 16 }}>
      <FoldabSegment title="Cara Pembayaran" open>
        <Text marginBottom>{LONG}</Text>
      </FoldabSegment>
      <FoldabSegment title={LONG_TITLE} iconType="chevron">
        <Text marginBottom>{LONG}</Text>
      </FoldabSegment>
      <FoldabSegmentV2 title="Informasi Dealer" isOpen>
        <Text>{LONG}</Text>
      </FoldabSegmentV2>
      <FoldabSegmentV2 title={LONG_TITLE} iconType="plusminus">
        <Text>{LONG}</Text>
      </FoldabSegmentV2>
      <FoldabSegmentV2 title="Selalu terbuka" disableFold>
        <Text>{LONG}</Text>
      </FoldabSegmentV2>
      {passenger ? (
        <FoldabSegmentV2 title="Penumpang 2" isOpen programmableOpenClose onPress={() => setPassenger(false)}>
          <Text>Ditutup hanya oleh pemiliknya.</Text>
        </FoldabSegmentV2>
      ) : null}
      <Accordion title="Pesanan HTO-2026-0481">
        <Text>Dalam pengiriman</Text>
      </Accordion>
      <Accordion title={LONG_TITLE}>
        <Text>Dalam pengiriman</Text>
      </Accordion>
      <AccordionV2
        expanded={0}
        dataArray={[
          { title: 'Bagaimana cara klaim servis gratis?', content: LONG },
          { title: LONG_TITLE, content: LONG },
        ]}
      />
    </View>
  )
}

const GROUPS = ['Data Diri', 'Alamat', 'Pekerjaan dan Penghasilan', 'Keluarga', 'Hobi']

const Bars = () => {
  const [category, setCategory] = useState(0)
  const [selectedChip, setSelectedChip] = useState('riwayat')
  return (
    <View style={{ gap: 24, marginHorizontal: -16 }}>
      <View style={{ height: 160 }}>
        <Tabs
          renderTabBar={(bar) => (
            <ScrollableTabBar
              {...bar}
              style={{ backgroundColor: 'transparent' }}
              renderTab={(tab) => <TabItem {...tab} buttonTransparent activeTextStyle={{ color: '#444444' }} />}
            />
          )}
        >
          {GROUPS.map((name) => (
            <Tab key={name} heading={name}>
              <Text center marginTop>
                {name}
              </Text>
            </Tab>
          ))}
        </Tabs>
      </View>
      <View style={{ height: 160 }}>
        <Tabs
          renderTabBar={(bar) => (
            <ScrollableTabBar
              {...bar}
              underline={false}
              separator={<SvgIcon name="chevron_right_black" />}
              style={{ height: undefined, backgroundColor: 'transparent' }}
              renderTab={(tab) => (
                <TabItem
                  {...tab}
                  gradient={tab.active}
                  gradientProps={{ start: { x: 0, y: 0 }, end: { x: 1, y: 0 } }}
                  icon={tab.page < 2 ? 'check-circle-16' : undefined}
                  style={{ minHeight: 36, borderRadius: 24, backgroundColor: appColors.collection.white }}
                  activeTextStyle={{ color: appColors.collection.white }}
                />
              )}
            />
          )}
        >
          {GROUPS.map((name) => (
            <Tab key={name} heading={name}>
              <Text center>{name}</Text>
            </Tab>
          ))}
        </Tabs>
      </View>
      <HorizontalScroll>
        {['Semua Merchant', 'Merchant Terdekat', 'Makanan & Minuman', 'Hiburan'].map((title, index) => (
          <TabCategory
            key={title}
            title={title}
            active={index === category ? '1' : '0'}
            handleAction={() => setCategory(index)}
          />
        ))}
      </HorizontalScroll>
      <Chips
        value={selectedChip}
        onChange={({ value }) => setSelectedChip(value)}
        options={[
          { value: 'riwayat', label: 'Riwayat' },
          { value: 'akan', label: 'Akan Kadaluwarsa' },
          { value: 'panjang', label: 'Voucher Servis dan Sparepart Resmi' },
        ]}
      />
    </View>
  )
}

const TIER = ['#5b5b5b', '#acacac'] as const

const Codes = () => {
  const sheet = useRef<QRMemberSheetHandle>(null)
  return (
    <View style={{ gap: 24 }}>
      <CardQr
        title="Pembelian Paket Servis"
        description="PKT-2026-0000481"
        value="00020101021226680016ID.CO.ORVEL.WWW011893600911002481260215ID10200248126530336054061850005802ID5906DEALER"
        expiryTime={3661}
        expires="Batas Bayar: 14 Oktober 2026, 23:59:59"
        buttonText="SIMPAN QR"
        hasPaddingQris
      />
      <CardQr
        whiteBG
        title={LONG_TITLE}
        value={'x'.repeat(4000)}
        expires="Silahkan tunjukan QR diatas pada panitia event di tempat"
        buttonText="SIMPAN QR"
      />
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <QRMember value="rider" colors={TIER} onPress={() => sheet.current?.open()} />
        <QRMember />
      </View>
      <Button full bordered text="Tunjukkan QR Member" onPress={() => sheet.current?.open()} />
      <QRMemberSheet
        ref={sheet}
        value="rider"
        colors={TIER}
        tier="Rider"
        name="Budi Santoso"
        onPressBtn={() => sheet.current?.close()}
      />
    </View>
  )
}

export const details: Samples = { Prices, Folds, Bars, Codes }
