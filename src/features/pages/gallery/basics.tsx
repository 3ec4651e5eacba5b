import type { ComponentType } from 'react'
import { View } from 'react-native'
import { Button } from '@/ui/buttons/Button'
import { Input } from '@/ui/kit/Input'
import { Spinner } from '@/ui/kit/Spinner'
import { Text } from '@/ui/kit/Text'
import { appColors } from '@/ui/theme'
import { Gutter } from './components/Gutter'

export type Samples = Record<string, ComponentType>

const LONG =
  'Servis berkala menjaga motor Kamu tetap nyaman dipakai setiap hari, termasuk saat hujan deras di perjalanan pulang dari kantor menuju rumah.'

const Texts = () => (
  <>
    <Gutter vertical>
      <Text>Text Default</Text>
    </Gutter>
    <Gutter vertical>
      <Text regular>Text regular</Text>
    </Gutter>
    <Gutter vertical>
      <Text medium>Text medium</Text>
    </Gutter>
    <Gutter vertical>
      <Text semibold>Text semibold</Text>
    </Gutter>
    <Gutter vertical>
      <Text bold>Text bold</Text>
    </Gutter>
    <Gutter vertical>
      <Text black>Text black</Text>
    </Gutter>
    <Gutter vertical>
      <Text gray>Text gray</Text>
    </Gutter>
    <Gutter vertical>
      <Text style={{ fontSize: 24 }}>Text with style font size</Text>
    </Gutter>
    <Gutter vertical>
      <Text center>Text center</Text>
    </Gutter>
    <Text H1>Judul halaman</Text>
    <Text H2 marginTop>
      Judul bagian
    </Text>
    <Text H3 marginTop>
      Judul kartu
    </Text>
    <Text P marginTop>
      {LONG}
    </Text>
    <Text size12 softBlack marginTop>
      Kirim ulang kode dalam <Text bold>00:24</Text>, atau <Text main>ganti metode</Text>.
    </Text>
    <Text H1 marginTop style={{ fontSize: 40 }}>
      Rp 1.250.000
    </Text>
  </>
)

const Buttons = () => (
  <>
    <Gutter vertical>
      <Text>Button Default</Text>
      <Button text="Button Sample" />
    </Gutter>
    <Gutter vertical>
      <Text>Button Full</Text>
      <Button full text="Button Sample" />
    </Gutter>
    <Gutter vertical>
      <Text>Button disabled</Text>
      <Button full disabled text="Button Sample" />
    </Gutter>
    <Gutter vertical>
      <Text>Button small</Text>
      <Button small text="Button Sample" />
    </Gutter>
    <Gutter vertical>
      <Text>Button full small</Text>
      <Button small full text="Button Sample" />
    </Gutter>
    <View style={{ gap: 16 }}>
      <Button full isLoading text="Menyimpan..." />
      <Button isLoading text="Coba Lagi" />
      <Button full bordered text="Kembali" />
      <Button full bordered disabled text="Kembali" />
      <Button full transparent text="Kembali ke Beranda" />
      <Button full icon="icon-qr" text="Scan QR Code" />
      <Button full bordered icon="icon-qr" text="Scan QR Code" />
      <Button full onPress={() => new Promise((resolve) => setTimeout(resolve, 2000))} text="Kirim, dua detik lang" />
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <Button small rounded text="Terdekat" />
        <Button small rounded bordered text="Termurah" />
        <Button small rounded light text="Terlaris" />
      </View>
      <Button full text="Ajukan perubahan jadwal servis dan pemberitahuan ke bengkel yang sudah Kamu pilih" />
    </View>
  </>
)

const frame = { marginBottom: 8, borderWidth: 1, borderColor: appColors.collection.gray }
const Gutters = () => (
  <>
    <View style={frame}>
      <Gutter>
        <Text>Default gutter</Text>
      </Gutter>
    </View>
    <View style={frame}>
      <Gutter top bottom>
        <Text>Gutter top</Text>
      </Gutter>
    </View>
    <View style={frame}>
      <Gutter inner>
        <Text>Gutter inner</Text>
      </Gutter>
    </View>
    <View style={frame}>
      <Gutter large>
        <Text>Gutter large</Text>
      </Gutter>
    </View>
    <View style={frame}>
      <Gutter small>
        <Text>Gutter small</Text>
      </Gutter>
    </View>
    <View style={frame}>
      <Gutter vertical>
        <Text>Gutter vertical</Text>
      </Gutter>
    </View>
    <View style={frame}>
      <Gutter horizontal>
        <Text>Gutter horizontal</Text>
      </Gutter>
    </View>
    <View style={frame}>
      <Gutter>
        <Text>This Gutter Component is not realy done</Text>
      </Gutter>
    </View>
  </>
)

export const basics: Samples = {
  Text: Texts,
  Button: Buttons,
  Gutter: Gutters,
  Input: () => <Input placeholder="Input Placeholder" />,
  Spinner: () => <Spinner />,
}
