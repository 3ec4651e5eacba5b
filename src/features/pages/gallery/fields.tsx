import { useState } from 'react'
import { MyOTP } from '@/ui/fields/codes/MyOTP'
import { DatePicker } from '@/ui/fields/dates/DatePicker'
import { Input, type InputProps } from '@/ui/fields/Input'
import { InputTouch } from '@/ui/fields/InputTouch'
import { Text } from '@/ui/kit/Text'
import type { Samples } from './basics'

export function Filled({ value: initial = '', ...props }: InputProps) {
  const [value, setValue] = useState(initial)
  return <Input {...props} value={value} onChangeText={setValue} />
}

const Fields = () => (
  <>
    <Filled label="Nama Lengkap" />
    <Filled label="Nama Lengkap" value="Raden Mas Aryo Bagus Wicaksono Kusumadiningrat Hadikusumo" />
    <Filled label="Email" placeholder="nama@contoh.id" info="Kami kirim kode ke alamat ini" />
    <Filled label="Nomor HP" value="0812" error="Nomor HP minimal 10 digit" keyboardType="phone-pad" />
    <Filled label="Password" value="rahasia" secureTextEntry iconName="iconEyeDisabled" iconLabel="Tampilkan" />
    <Filled label="Uang Muka" formated value="2500000" />
    <Filled label="Kode Referral" iconButton="Pakai" value="VELMO-24" />
    <Filled label="Nomor Rangka" tag="Terverifikasi" value="MH1JM3117JK" disabled />
    <Filled label="Hanya dibaca" value="B 4821 KXT" editable={false} compact />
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
