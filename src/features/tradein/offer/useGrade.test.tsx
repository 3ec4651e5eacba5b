import { act, renderHook } from '@testing-library/react'
import { setMotorCatalog } from '@/data/purchase/motorCatalog'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { tradeInStepType } from '@/helpers/enums'
import { AppProviders } from '../../../../scripts/jest/AppProviders'
import { useGrade } from './useGrade'

const { T1, T2 } = tradeInStepType

test.each([
  ['orders the new motorcycle that the trade-in began with', { id: 202 }, 'MotorCatalogOrderFormTradeIn', T1],
  ['has whoever came by a link choose a new motorcycle first', null, 'TradeIn_CatalogH1', T2],
])('the grade %s', async (_about, motorSelected, page, road) => {
  await userAction.set({ tradeInFlow: T1, txTradeIn: { tradein: { id: 5 } } })
  await setMotorCatalog({ motorSelected: motorSelected as never })
  const navigation = { isFocused: () => true, navigate: jest.fn() }
  const { result } = renderHook(() => useGrade(navigation as never), { wrapper: AppProviders })
  await act(() => result.current.handleNext())
  expect(navigation.navigate).toHaveBeenCalledWith(page)
  expect(store.getState().userFlow.tradeInFlow).toBe(road)
})
