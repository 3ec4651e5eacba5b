import { FETCH } from '@/data/fetch'
import type { PickerOption } from '@/data/records/location'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import type { FlowBag } from '@/data/store/define'
import { cityOption, loadCatalogCities, loadCatalogProvinces, provinceOption } from '../places'
import { type FilterField, type FilterSheetConfig, getCopy } from './filterSheet'
import type { FilterForm } from './useLocationPickerControl'

/** Where a feature keeps its province and city, and the lists they were chosen from. */
type Bag = 'motorCatalog' | 'contractService' | 'customerVoiceData'

const read = (bag: Bag): FlowBag => store.getState().userFlow[bag] ?? {}

/** Into the bag as it is now: screens and answers fill it at the same time. */
const merge = (bag: Bag, values: FlowBag) => userAction.set({ [bag]: { ...read(bag), ...values } })

const idOf = (kind: 'province' | 'city', option?: PickerOption): string => {
  const data = option?.data as FlowBag | null | undefined
  return String(option?.id || data?.id || data?.[`${kind}_id`] || '')
}

/** The bag's cities are those of its chosen province: the feature's own pages list them. */
async function keepCities(bag: Bag) {
  const province = () => idOf('province', { data: read(bag).provinceSelected })
  const wanted = province()
  if (!wanted) return
  const city = await loadCatalogCities(`${bag}City`, wanted)
  if (wanted === province()) merge(bag, { city })
}
const keepCitiesQuietly = (bag: Bag) => void keepCities(bag).catch(() => {})

async function provincesOf(bag: Bag) {
  const { province: kept } = read(bag)
  if (kept?.length) return kept as object[]
  const province = await loadCatalogProvinces(`${bag}Province`)
  merge(bag, { filterType: 'init', province })
  return province
}

function placeFields(bag: Bag, { province, city }: FilterForm): FilterField[] {
  const field = (name: 'province' | 'city', chosen?: PickerOption) => {
    const { title, copy } = getCopy(name)
    return { name, title, subtitle: copy, placeholder: title, value: chosen?.name }
  }
  const provinceId = idOf('province', province)
  return [
    {
      ...field('province', province),
      label: 'Provinsi*',
      clears: ['city'],
      options: async () => (await provincesOf(bag)).map(provinceOption),
    },
    {
      ...field('city', city),
      label: 'Kota*',
      disabled: !province?.name,
      of: provinceId,
      options: async () => (await loadCatalogCities(`${bag}City`, provinceId)).map(cityOption),
    },
  ]
}

const placeFilter = (
  bag: Bag,
  config: Pick<FilterSheetConfig, 'title' | 'notes' | 'searchField' | 'onSubmit'>,
): FilterSheetConfig => ({
  ...config,
  name: bag,
  fields: ({ form }) => placeFields(bag, form),
  isReady: ({ province, city }) => Boolean(province?.name && city?.name),
  onOpen: () => keepCitiesQuietly(bag),
})

/** The chosen records. The cities listed before may be another province's. */
const choiceOf = ({ province, city }: FilterForm) => ({
  provinceSelected: province?.data,
  citySelected: city?.data,
  city: undefined,
})

const save = (bag: Bag, form: FilterForm, more?: FlowBag) => {
  merge(bag, { ...choiceOf(form), ...more })
  keepCitiesQuietly(bag)
}

export const motorCatalogFilter = placeFilter('motorCatalog', {
  title: 'Masukan Provinsi dan Kota',
  notes: ['Perhatian:', '* Kolom ini harus diisi', '** Provinsi dan kota akan mempengaruhi harga motor'],
  onSubmit: ({ form }) => save('motorCatalog', form),
})

export const contractServiceFilter = placeFilter('contractService', {
  title: 'Masukkan Provinsi dan Kota',
  onSubmit: ({ form, control: { initialForm } }) => {
    const isSame = (['province', 'city'] as const).every(
      (kind) => idOf(kind, form[kind]) === idOf(kind, initialForm?.[kind]),
    )
    // Packages are sold for a motorcycle in its place.
    save('contractService', form, isSame ? undefined : { motorSelected: null })
  },
})

let questions = 0

/** The help centre moves to another place only together with what is asked there. */
async function moveHelpCentre(form: FilterForm) {
  const city_id = idOf('city', form.city)
  if (!city_id) return
  const number = ++questions
  const { data } = await FETCH.getMostFaqList(
    { requestName: 'mostFAQList', showLoading: true, loadingType: 'block' },
    { city_id },
  )
  if (number === questions) save('customerVoiceData', form, { mostRecentFAQ: data })
}

export const helpCentreFilter = placeFilter('customerVoiceData', {
  title: 'Masukkan Provinsi dan Kota',
  searchField: true,
  onSubmit: ({ form }) => moveHelpCentre(form),
})
