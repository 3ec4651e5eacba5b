import type { ReactNode } from 'react'
import { View } from 'react-native'
import { sanitizer } from '@/helpers/sanitizer'
import { formatCityName } from '@/helpers/texts'
import { validator } from '@/helpers/validators'
import { Input } from '@/ui/fields/Input'
import { InputTouch } from '@/ui/fields/InputTouch'
import { OrderSection } from '@/ui/ordering/OrderSection'

type Place = { name?: string | null } | null

interface Props {
  name: string
  onChangeName: (name: string) => void
  phone: string
  onChangePhone: (phone: string) => void
  province?: Place
  city?: Place
  district?: Place
  /** A place without a way to choose it stands as it is. */
  onSelectProvince?: () => unknown
  onSelectCity?: () => unknown
  onSelectDistrict: () => unknown
  /** Between the person and the places. */
  children?: ReactNode
}

/** Who orders a motorcycle, and from where. */
export const BuyerSection = ({ name, onChangeName, phone, onChangePhone, children, ...place }: Props) => (
  <OrderSection title="Detail Data Diri">
    <View>
      <Input
        label="Nama Pemesan"
        value={name}
        autoCapitalize="words"
        maxLength={30}
        clean={sanitizer.sanitizeFullName}
        onChangeText={onChangeName}
      />
      <Input
        label="Nomor Handphone"
        value={phone}
        keyboardType="phone-pad"
        maxLength={15}
        error={validator.phoneNumber(phone)}
        clean={sanitizer.sanitizePhoneNumber}
        onChangeText={onChangePhone}
      />
      {children}
      <PlaceField label="Provinsi" place={place.province} onPress={place.onSelectProvince} />
      <PlaceField label="Kota" place={place.city} onPress={place.onSelectCity} />
      <PlaceField label="Kecamatan" place={place.district} onPress={place.onSelectDistrict} />
    </View>
  </OrderSection>
)

const PlaceField = ({ label, place, onPress }: { label: string; place?: Place; onPress?: () => unknown }) => (
  <InputTouch
    label={label}
    placeholder={`Pilih ${label}`}
    iconName="iconBottomArrow"
    value={formatCityName(place?.name)}
    disabled={!onPress}
    onPress={onPress}
  />
)
