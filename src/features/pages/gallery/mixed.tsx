import { View } from 'react-native'
import { Button } from '@/ui/buttons/Button'
import { Direction } from '@/ui/buttons/Direction'
import { CardWide } from '@/ui/cards/CardWide'
import { CheckBox } from '@/ui/fields/CheckBox'
import { Input } from '@/ui/fields/Input'
import { InputTouch } from '@/ui/fields/InputTouch'
import { ToggleSwitch } from '@/ui/fields/ToggleSwitch'
import { NamedIcon } from '@/ui/icons/NamedIcon'
import { Text } from '@/ui/kit/Text'
import { LineHorizontal } from '@/ui/layout/LineHorizontal'
import { SimpleListItem } from '@/ui/lists/SimpleListItem'
import { Status } from '@/ui/paying/InsuranceStatus'
import Chip from '@/ui/tabs/Chip'
import { appColors } from '@/ui/theme'
import type { Samples } from './basics'

const noop = () => {}

/** Twenty components of many kinds. */
const Twenty = () => (
  <>
    <Text H2>Servis Berikutnya</Text>
    <Text P>Rawat motor Kamu secara berkala supaya tetap nyaman dipakai setiap hari.</Text>
    <Direction title="Lihat Semua" />
    <CardWide image="insurance" title="Asuransi Motor" description="Aman di setiap perjalanan" point={200} />
    <CardWide image="insurance" title="Voucher Servis" date="Berlaku hingga 31 Des 2026" arrowRightIcon />
    <Input label="Nama Lengkap" value="Budi Santoso" />
    <Input label="Email" placeholder="nama@contoh.id" info="Kami kirim kode ke alamat ini" />
    <Input label="Nomor Mesin" value="JM31E1172213" />
    <InputTouch label="Provinsi" placeholder="Pilih provinsi" iconName="iconBottomArrow" />
    <CheckBox value label="Kirimi saya info promo" onCheck={noop} />
    <ToggleSwitch isActive onPress={noop} />
    <Chip id="servis" title="Servis" isSelected onPress={noop} />
    <NamedIcon name="icon-qr" size={24} color={appColors.text.main} />
    <Status status="Menunggu" />
    <Status status="Selesai" />
    <LineHorizontal />
    <SimpleListItem title="Bagaimana cara booking servis?" />
    <SimpleListItem title="Di mana bengkel terdekat?" />
    <Button full text="Booking Servis" />
    <Button full bordered icon="icon-qr" text="Scan QR Code" />
  </>
)

/** Sixty components on one page: `npm run measure` takes the time until they are drawn. */
const Mixed = () => (
  <View style={{ gap: 12 }}>
    <Twenty />
    <Twenty />
    <Twenty />
  </View>
)

export const mixed: Samples = { Mixed }
