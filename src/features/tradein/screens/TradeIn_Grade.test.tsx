import { AppProviders } from '@scripts/jest/AppProviders'
import { createMockNavigation } from '@scripts/jest/mockNavigation'
import { render, screen } from '@testing-library/react'
import { setMotorCatalog } from '@/data/purchase/motorCatalog'
import { userAction } from '@/data/store/actions'
import { TradeIn_Grade } from './TradeIn_Grade'

test.each([
  [29_800, '29.800'],
  [0, '31.200'],
  [undefined, '31.200'],
])('if the graded trade-in has the mileage %j, shows %s', async (mileage, text) => {
  await setMotorCatalog({ tradeIn: { oldMotorData: { kilometer: '31200' } } as never })
  await userAction.set({ txTradeIn: { tradein: { id: 5, mileage } } })
  const route = { key: 'grade', name: 'TradeIn_Grade', params: undefined } as const
  render(<TradeIn_Grade navigation={createMockNavigation() as never} route={route} />, { wrapper: AppProviders })
  expect(screen.getByText(text)).toBeTruthy()
})
