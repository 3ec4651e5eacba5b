import { NavigationContext } from '@react-navigation/native'
import { act, render, screen, waitFor } from '@testing-library/react'
import { FETCH } from '@/data/fetch'
import { forgetQueries } from '@/data/queries/queryClient'
import { AppProviders } from '../../../../scripts/jest/AppProviders'
import { standInNavigation } from '../../../../scripts/jest/standIns'
import { turns } from '../../../../scripts/jest/turns'
import { ContractServiceDetail } from './ContractServiceDetail'

jest.mock('@/data/queries/useAuthRedux', () => ({ useAuthRedux: () => ({ isLogin: true }) }))

afterEach(forgetQueries)

const navigation = standInNavigation()
const BUSY = { isRefusal: true, no: 'NOT_FOUND', msg: 'Sistem sibuk' }

test.each([
  ['is over once the list lacks it', () => Promise.resolve({ status: 1, data: [] }), true],
  ['is not over because the backend is busy', () => Promise.reject(BUSY), false],
])('a held package %s', async (_, answer, isOver) => {
  const list = jest.spyOn(FETCH, 'contractSvcUser').mockImplementation(answer as never)
  const params = { data: { id: 7, package_name: 'Paket Ganti Oli 3x' } }
  render(
    <AppProviders>
      <NavigationContext value={navigation as never}>
        <ContractServiceDetail navigation={navigation as never} route={{ params } as never} />
      </NavigationContext>
    </AppProviders>,
  )
  await waitFor(() => expect(list).toHaveBeenCalled())
  await act(() => turns(5))
  expect(screen.getByRole('button', { name: 'Gunakan' }).getAttribute('aria-disabled') === 'true').toBe(isOver)
})
