import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { getMotorCatalog, setMotorCatalog, useMotorCatalog } from '@/data/purchase/motorCatalog'
import { openList } from '@/data/queries/openList'
import { HOME_REGIONS, PRICE_REGIONS } from '@/data/queries/regions'
import type { MotorCatalog } from '@/data/records/catalogue'
import { showToast } from '@/device/messages/toast'

/** The buyer lives where the prices are for, until something else is said. The district only holds in its own city. */
function startWithPriceArea() {
  const { provinceSelected, citySelected, userCitySelected, userDistrictSelected } = getMotorCatalog()
  const isSameCity = String(userCitySelected?.id) === String(citySelected?.id)
  return setMotorCatalog({
    userProvinceSelected: provinceSelected,
    userCitySelected: citySelected,
    userDistrictSelected: isSameCity ? userDistrictSelected : null,
  })
}

const askFirst = (text: string) => showToast({ text, buttonText: 'Ok', duration: 2000 })

/** Where the buyer lives: province, city and district, each within the one above. */
export function useBuyerPlace() {
  const { userProvinceSelected: province, userCitySelected: city, userDistrictSelected: district } = useMotorCatalog()
  const provinces = useQuery(PRICE_REGIONS.provinces)
  const cities = useQuery(PRICE_REGIONS.cities(province?.id))
  const districts = useQuery(HOME_REGIONS.districts(city?.city_id ?? city?.id))
  useEffect(() => void startWithPriceArea(), [])

  const options = (title: string, selected?: { id?: unknown } | null) => ({
    title,
    selectedkey: 'id',
    selectedItem: selected?.id,
  })
  const put = (change: Partial<MotorCatalog>) => void setMotorCatalog(change)

  return {
    province,
    city,
    district,
    handleSelectProvince: () =>
      openList(provinces, {
        ...options('Pilih Provinsi', province),
        handleSelect: (chosen) =>
          put({ userProvinceSelected: chosen, userCitySelected: null, userDistrictSelected: null }),
      }),
    handleSelectCity: () =>
      province
        ? openList(cities, {
            ...options('Pilih Kota', city),
            handleSelect: (chosen) => put({ userCitySelected: chosen, userDistrictSelected: null }),
          })
        : askFirst('Pilih Provinsi Dahulu'),
    handleSelectDistrict: () =>
      city
        ? openList(districts, {
            ...options('Pilih Kecamatan', district),
            handleSelect: ({ id, name }) => put({ userDistrictSelected: { id: id as number, name: name ?? '' } }),
          })
        : askFirst('Pilih Kota Dahulu'),
  }
}
