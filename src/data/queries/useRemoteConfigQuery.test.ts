import { store } from '@/data/store'
import { loadSettings } from './useRemoteConfigQuery'

test('the lists of years begin where the settings say', async () => {
  globalThis.fetch = async () => Response.json({ status: 1, data: { motorStart: 2005 } })
  expect(await loadSettings()).toEqual({ motorStart: 2005 })
  expect(store.getState().global.motorYearStart).toBe(2005)
})
