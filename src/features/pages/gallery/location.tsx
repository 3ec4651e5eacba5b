import { View } from 'react-native'
import { useAppSelector } from '@/data/store'
import { type FilterForm, type LocationFilterType, LocationPicker } from '@/features/location'
import { AppHeader } from '@/ui/headers/AppHeader'
import { Text } from '@/ui/kit/Text'
import { appColors } from '@/ui/theme'
import type { Samples } from './basics'

type Id = number | string
const option = (record?: { id?: Id; name?: string } | null, id = record?.id) => ({
  id: id ?? '',
  name: record?.name,
  data: record,
})

interface SelectedPlaces {
  provinceSelected?: { province_id?: Id; name?: string } | null
  citySelected?: { city_id?: Id; name?: string } | null
}
const placeForm = ({ provinceSelected, citySelected }: SelectedPlaces = {}): FilterForm => ({
  province: option(provinceSelected, provinceSelected?.province_id),
  city: option(citySelected, citySelected?.city_id),
})

/** The filter of each list that has one, with what was chosen last. */
function Filters() {
  const flow = useAppSelector(({ userFlow }) => userFlow)
  const area = option(flow.eventRegionSelected)
  const filters: [LocationFilterType, FilterForm][] = [
    ['event-filter', { region: area, type: option(flow.eventTypeSelected) }],
    ['event-filter-v2', { region: area }],
    ['merchant-filter', { region: option(flow.merchantRegionSelected) }],
    ['motor-catalog', placeForm(flow.motorCatalog)],
    ['contract-service', placeForm(flow.contractService ?? undefined)],
    ['faq-location-picker', placeForm(flow.customerVoiceData)],
  ]
  return filters.map(([filterType, filterValue]) => (
    <View key={filterType}>
      <Text size12 softBlack>
        {filterType}
      </Text>
      <LocationPicker.Trigger
        filter
        filterType={filterType}
        filterValue={filterValue}
        filterValueText={(filterValue.city ?? filterValue.region)?.name}
        container={false}
      />
    </View>
  ))
}

const Location = () => (
  <>
    <LocationPicker.Trigger container={false} refreshButton />
    <LocationPicker.Trigger container={false} dropdown={false} refreshButton triggerDropdownWithRefreshButton />
    <LocationPicker.Trigger container={false} filter />
    <View style={{ marginVertical: 16, padding: 16, borderRadius: 16, backgroundColor: appColors.collection.main }}>
      <LocationPicker.Trigger mode="button" lightMode triggerDropdownWithWhenError />
      <LocationPicker.Trigger container={false} lightMode triggerDropdownWithWhenError />
    </View>
    <View style={{ marginHorizontal: -16, marginBottom: 16 }}>
      <AppHeader headerType="search" withLocation back searchProps={{ placeholder: 'Cari motor' }} />
    </View>
    <Filters />
    <LocationPicker.Sheet />
  </>
)

export const location: Samples = { LocationPicker: Location }
