import type { CatalogCity, MotorCatalogProduct } from '@/data/records/catalogue'
import { dropMotorCatalog, getMotorCatalog, setMotorCatalog } from './motorCatalog'

test('the place of the prices outlives what else was chosen', async () => {
  const citySelected = { id: 3273, name: 'Bandung', reference_id: 2 } as CatalogCity
  await setMotorCatalog({ citySelected, motorDetail: { id: 1 } as MotorCatalogProduct })
  await dropMotorCatalog()
  expect(getMotorCatalog()).toEqual({ citySelected })
})
