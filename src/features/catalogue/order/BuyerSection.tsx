import { View } from 'react-native'
import { sanitizer } from '@/helpers/sanitizer'
import { formatCityName } from '@/helpers/texts'
import { Input } from '@/ui/Input'
import { InputTouch } from '@/ui/InputTouch'
import { OrderSection } from '@/ui/OrderSection'
import type { useBuyerPlace } from './useBuyerPlace'
import type { Order } from './useOrder'

type Props = Pick<Order, 'form' | 'set'> & { place: ReturnType<typeof useBuyerPlace> }

const picker = { iconName: 'iconBottomArrow' }

/** Who buys the motorcycle, and where it goes. */
export const BuyerSection = ({ form, set, place }: Props) => (
  <OrderSection title="Detail Data Diri">
    <View>
      <Input
        label="Nama Pemesan"
        value={form.name}
        autoCapitalize="words"
        maxLength={30}
        onChangeText={(text) => set({ name: sanitizer.sanitizeFullName(text) })}
      />
      <Input
        label="Nomor Handphone"
        value={form.handphone}
        keyboardType="phone-pad"
        maxLength={15}
        onChangeText={(text) => set({ handphone: sanitizer.sanitizePhoneNumber(text) })}
      />
      <Input
        label="Alamat"
        value={form.address}
        autoCapitalize="words"
        maxLength={200}
        onChangeText={(text) => set({ address: sanitizer.sanitizeTextArea(text) })}
      />
      <InputTouch
        {...picker}
        label="Provinsi"
        placeholder="Pilih Provinsi"
        value={formatCityName(place.province?.name)}
        onPress={place.handleSelectProvince}
      />
      <InputTouch
        {...picker}
        label="Kota"
        placeholder="Pilih Kota"
        value={formatCityName(place.city?.name)}
        onPress={place.handleSelectCity}
      />
      <InputTouch
        {...picker}
        label="Kecamatan"
        placeholder="Pilih Kecamatan"
        value={formatCityName(place.district?.name)}
        onPress={place.handleSelectDistrict}
      />
    </View>
  </OrderSection>
)
