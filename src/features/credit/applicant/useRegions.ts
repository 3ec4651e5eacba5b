import { useQuery } from '@tanstack/react-query'
import { IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { alert } from '@/data/popups'
import { openList } from '@/data/queries/openList'
import type { CreditScoreFormValues } from '@/data/records/credit'
import { type Level, type Prefix, type Region, regionOf } from '../rules/applicant'

const KEY = ['creditRegions'] as const

/** Opens the lists of one address's regions, each within the region above it. */
export function useRegions(
  values: CreditScoreFormValues,
  prefix: Prefix,
  choose: (level: Level, region: Region) => void,
): Record<Level, () => unknown> {
  const [province, city, subdistrict, village] = [
    regionOf(values, prefix, 'province'),
    regionOf(values, prefix, 'city'),
    regionOf(values, prefix, 'subdistrict'),
    regionOf(values, prefix, 'village'),
  ]
  const provinces = useQuery({
    queryKey: [...KEY, 'provinces'],
    queryFn: () => FETCH.getProvince({ requestName: 'provinces', ...IMPATIENT }, {}),
  })
  const cities = useQuery({
    queryKey: [...KEY, 'cities', String(province.code)],
    queryFn: () => FETCH.getCityByProvince({ requestName: 'cities', ...IMPATIENT }, { province_code: province.code }),
    enabled: Boolean(province.code),
  })
  const districts = useQuery({
    queryKey: [...KEY, 'districts', String(city.id)],
    queryFn: () => FETCH.getDistricByCity({ requestName: 'districts', ...IMPATIENT }, {}, city.id),
    enabled: Boolean(city.id),
  })
  const villages = useQuery({
    queryKey: [...KEY, 'villages', String(subdistrict.id)],
    queryFn: () => FETCH.getVillageByDistrict({ requestName: 'villages', ...IMPATIENT }, {}, subdistrict.id),
    enabled: Boolean(subdistrict.id),
  })

  return {
    province: () =>
      openList(provinces, {
        selectedItem: province.name,
        handleSelect: (item) => choose('province', { ...item, code: item.province_code }),
      }),
    city: () =>
      province.code
        ? openList(cities, {
            selectedItem: city.name,
            handleSelect: (item) => choose('city', { ...item, code: item.city_code }),
          })
        : alert('Info', 'Pilih provinsi dahulu'),
    subdistrict: () =>
      city.code
        ? openList(districts, {
            selectedItem: subdistrict.name,
            handleSelect: (item) => choose('subdistrict', { ...item, code: item.subdistrict_code ?? item.code }),
          })
        : alert('Info', 'Pilih Kabupaten/kota dahulu'),
    village: () =>
      subdistrict.code
        ? openList(villages, {
            selectedItem: village.name,
            handleSelect: (item) => choose('village', { ...item, code: item.village_code ?? item.code }),
          })
        : alert('Info', 'Pilih Kecamatan dahulu'),
  }
}
