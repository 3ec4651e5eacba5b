import { useState } from 'react'
import { MyOTP } from '@/ui/fields/codes/MyOTP'
import { DatePicker } from '@/ui/fields/dates/DatePicker'
import { Input, type InputProps } from '@/ui/fields/Input'
import { InputTouch } from '@/ui/fields/InputTouch'
import { Text } from '@/ui/kit/Text'
import type { Samples } from './basics'

export function StatefulInput({ value: initial = '', ...props }: InputProps) {
  const [value, setValue] = useState(initial)
  return <Input {...props} value={value} onChangeText={setValue} />
}

const Fields = () => (
  <>
    <StatefulInput label="Nama Lengkap" />
    <StatefulInput label="Nama Lengkap" value="Raden Mas Aryo Bagus Wicaksono Kusumadiningrat Hadikusumo" />
    <StatefulInput label="Email" placeholder="nama@contoh.id" info="Kami kirim kode ke alamat ini" />
    <StatefulInput label="Nomor HP" value="0812" error="Nomor HP minimal 10 digit" keyboardType="phone-pad" />
    <StatefulInput label="Password" value="rahasia" secureTextEntry iconName="iconEyeDisabled" iconLabel="Tampilkan" />
    <StatefulInput label="Uang Muka" formated value="2500000" />
    <StatefulInput label="Kode Referral" iconButton="Pakai" value="VELMO-24" />
    <StatefulInput label="Nomor Rangka" tag="Terverifikasi" value="MH1JM3117JK" disabled />
    <StatefulInput label="Hanya dibaca" value="B 4821 KXT" editable={false} compact />
  </>
)

const Touches = () => (
  <>
    <InputTouch label="Provinsi" placeholder="Pilih provinsi" iconName="iconBottomArrow" />
    <InputTouch label="Kota" value="Kabupaten Kepulauan Siau Tagulandang Biaro" iconName="iconBottomArrow" />
    <InputTouch label="Jadwal" placeholder="Pilih jadwal" error="Jadwal wajib diisi" iconName="iconBottomArrow" />
    <InputTouch label="Tipe Motor" value="Velmo Sora 125" disabled iconName="iconBottomArrow" />
  </>
)

function Code() {
  const [code, setCode] = useState('471')
  return <MyOTP value={code} onChange={setCode} keyboardType="number-pad" />
}

function Dates() {
  const [show, setShow] = useState(false)
  const [date, setDate] = useState(new Date(2026, 9, 14))
  return (
    <>
      <InputTouch label="Tanggal Servis" value={date.toLocaleDateString('id')} onPress={() => setShow(true)} />
      <DatePicker
        show={show}
        value={date}
        minimumDate={new Date(2026, 9, 5)}
        maximumDate={new Date(2027, 2, 20)}
        onDateChange={(chosen) => chosen && setDate(chosen)}
        onClose={() => setShow(false)}
      />
      <Text size12 gray>
        5 Oktober 2026 sampai 20 Maret 2027
      </Text>
    </>
  )
}

export const fields: Samples = { Fields, Touches, Code, Dates }
