import { AppProviders } from '@scripts/jest/AppProviders'
import { createMockNavigation } from '@scripts/jest/mockNavigation'
import { render, screen } from '@testing-library/react'
import { setMotorCatalog } from '@/data/purchase/motorCatalog'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import { CreditSimulationLanding } from './CreditSimulationLanding'

test.each<[string, Partial<MotorCatalogProduct>, boolean]>([
  ['both lists are filled', { dp: [5_000_000], month: [12] }, true],
  ['without tenors', { dp: [5_000_000], month: [] }, false],
  ['without down payments', { month: [12] }, false],
])('lets the user choose credit terms only if there are any: %s', async (_about, terms, hasChoice) => {
  await setMotorCatalog({ motorDetail: { id: 1, name: 'Arka', otr_price: 20_000_000, ...terms } })
  const route = { key: 'simulation', name: 'CreditSimulationLanding', params: {} } as const
  render(<CreditSimulationLanding navigation={createMockNavigation() as never} route={route} />, {
    wrapper: AppProviders,
  })
  expect(Boolean(screen.queryByText('Masa Tenor'))).toBe(hasChoice)
  expect(Boolean(screen.queryByText('Cicilan untuk motor ini belum tersedia.'))).toBe(!hasChoice)
})
