import { useQuery } from '@tanstack/react-query'
import { View } from 'react-native'
import { FETCH } from '@/data/fetch'
import { setMotorCatalog } from '@/data/motorCatalog'
import { openList } from '@/data/queries/openList'
import { sanitizer } from '@/helpers/sanitizer'
import { formatCityName } from '@/helpers/texts'
import { Input } from '@/ui/Input'
import { InputTouch } from '@/ui/InputTouch'
import { OrderSection } from '@/ui/OrderSection'
import { setRidingTest } from './ridingTest'
import type { Confirmation } from './useConfirmation'

const useDistrictsQuery = (cityId?: number | string) =>
  useQuery({
    queryKey: ['districts', String(cityId)],
    queryFn: () => FETCH.getSubdistrict({ requestName: 'districts' }, {}, cityId),
    enabled: Boolean(cityId),
  })

/** Who buys the motorcycle, and in which district. */
export function BuyerFields({ form, set, ride }: Pick<Confirmation, 'form' | 'set' | 'ride'>) {
  const districts = useDistrictsQuery(ride.city?.id)
  const chooseDistrict = () =>
    openList(districts, {
      selectedkey: 'id',
      selectedItem: ride.district?.id,
      title: 'Pilih Kecamatan',
      handleSelect: async (place) => {
        const district = { id: place.id as number, name: place.name ?? '' }
        await setRidingTest({ district })
        await setMotorCatalog({ userDistrictSelected: district })
      },
    })
  return (
    <OrderSection title="Detail Data Diri">
      <View>
        <Input
          label="Nama Pemesan"
          value={form.userName}
          maxLength={30}
          onChangeText={(text) => set({ userName: sanitizer.sanitizeFullName(text) })}
        />
        <Input
          label="Nomor Handphone"
          value={form.userPhone}
          keyboardType="phone-pad"
          maxLength={15}
          onChangeText={(text) => set({ userPhone: sanitizer.sanitizePhoneNumber(text) })}
        />
        <InputTouch
          label="Provinsi"
          placeholder="Pilih Provinsi"
          iconName="iconBottomArrow"
          value={formatCityName(ride.province?.name)}
          disabled
        />
        <InputTouch
          label="Kota"
          placeholder="Pilih Kota"
          iconName="iconBottomArrow"
          value={formatCityName(ride.city?.name)}
          disabled
        />
        <InputTouch
          label="Kecamatan"
          placeholder="Pilih Kecamatan"
          iconName="iconBottomArrow"
          value={ride.district?.name}
          onPress={chooseDistrict}
        />
      </View>
    </OrderSection>
  )
}
