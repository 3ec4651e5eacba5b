import { FETCH } from '@/data/fetch'
import type { PickerOption } from '@/data/records/location'
import { dataOr } from './answer'

const get = () => FETCH.regionalMerchant({ loadingType: 'block' })

/** The regions by which merchants are listed. */
export const regionalService = {
  get,
  getOptions: async (): Promise<PickerOption[]> =>
    (await dataOr(get(), [])).map((data) => ({ id: data.id ?? '', name: data.name ?? '', data })),
}
