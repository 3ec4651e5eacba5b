import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { alert } from '@/data/popups'
import { openList } from '@/data/queries/openList'

type Id = number | string

export interface Region {
  id: Id
  name: string
}

interface ChosenRegions {
  province?: Id | null
  city?: Id | null
  subdistrict?: Id | null
}

const KEY = ['insurance', 'regions'] as const

/**
 * Province, city and district, each chosen within the one above. `choose` is told the choice; whoever keeps it empties
 * what lies below. `demand` asks for the one above where it is missing.
 */
export function useRegions(
  chosen: ChosenRegions,
  choose: (level: keyof ChosenRegions, region: Region) => void,
  demand: (level: 'provinsi' | 'kota') => void = (level) => alert(`Pilih ${level} dahulu`),
) {
  const provinces = useQuery({
    queryKey: [...KEY, 'provinces'],
    queryFn: () => FETCH.getCatalogProvince({ requestName: 'provinces' }),
  })
  const cities = useQuery({
    queryKey: [...KEY, 'cities', chosen.province],
    queryFn: () => FETCH.getCatalogCity({ requestName: 'cities' }, { province_id: chosen.province ?? '' }),
    enabled: Boolean(chosen.province),
  })
  const districts = useQuery({
    queryKey: [...KEY, 'districts', chosen.city],
    queryFn: () => FETCH.getDistricByCity({ requestName: 'districts' }, {}, chosen.city),
    enabled: Boolean(chosen.city),
  })

  const options = (level: keyof ChosenRegions) => ({
    selectedkey: 'id',
    selectedItem: chosen[level],
    handleSelect: (region: Region) => choose(level, region),
  })
  return {
    province: () => openList(provinces, options('province')),
    city: () => (chosen.province ? openList(cities, options('city')) : demand('provinsi')),
    subdistrict: () => (chosen.city ? openList(districts, options('subdistrict')) : demand('kota')),
  }
}
