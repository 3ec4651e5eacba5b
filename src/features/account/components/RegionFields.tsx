import type { UseQueryResult } from '@tanstack/react-query'
import { StyleSheet } from 'react-native'
import type { CityRecord, ProvinceRecord } from '@/data/endpoints/location'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import { useCityQuery } from '@/data/queries/location'
import type { Reply } from '@/data/records/reply'
import { Field, useFormContext } from '@/ui/Form'
import { InputTouchField } from '@/ui/InputTouchField'
import { useAreaProvinceQuery } from '../api/registration'
import type { RegisterFormValues } from '../params'

/** The province, and then one of its cities. */
export function RegionFields() {
  const { values, setValues } = useFormContext<RegisterFormValues>()
  const provinces = useAreaProvinceQuery()
  const cities = useCityQuery({ province: values.province_code })

  const chooseProvince = ({ id, name, province_code }: ProvinceRecord) =>
    setValues({ province: name, province_code, province_id: id, city: '', city_code: '', city_id: '' })
  const chooseCity = ({ id, name, city_code }: CityRecord) => setValues({ city: name, city_code, city_id: id })

  return (
    <>
      <Field
        name="province"
        component={InputTouchField}
        placeholder="Provinsi Domisili"
        label={values.province && 'Provinsi Domisili'}
        inputContainerStyle={values.province ? styles.chosen : styles.empty}
        iconName="iconBottomArrow"
        handlePress={() => openList(provinces, values.province, chooseProvince)}
      />
      <Field
        name="city"
        component={InputTouchField}
        placeholder="Kota Domisili"
        label={values.city && 'Kota Domisili'}
        inputContainerStyle={values.city ? styles.chosen : styles.empty}
        iconName="iconBottomArrow"
        disabled={!values.province_code}
        handlePress={() => openList(cities, values.city, chooseCity)}
      />
    </>
  )
}

/** Opens the list; one that isn't there yet, or failed to load, is asked for once more. */
async function openList<Item extends object>(
  query: UseQueryResult<Reply<Item[]>>,
  selectedItem: string,
  handleSelect: (item: Item) => void,
) {
  const { data, error } = query.data ? query : await query.refetch()
  if (!data) return defaultError(error)
  RootNavigation.navigate('SelectList', { items: data.data, selectedkey: 'name', selectedItem, handleSelect })
}

/** The label takes the room that the empty field keeps for it: the form doesn't move. */
const LABEL = 18

const styles = StyleSheet.create({
  empty: { marginTop: 24, marginBottom: 20 },
  chosen: { marginTop: 24 - LABEL, marginBottom: 20 },
})
