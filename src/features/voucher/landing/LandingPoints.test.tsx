import { reset, state } from '@demo/server/state'
import { connectApp, tokenOf } from '@demo/server/testing'
import { NavigationContext } from '@react-navigation/native'
import { AppProviders } from '@scripts/jest/AppProviders'
import { createMockNavigation } from '@scripts/jest/mockNavigation'
import { fireEvent, render, screen } from '@testing-library/react'
import { RootNavigation } from '@/data/navigation/root'
import { userAction } from '@/data/store/actions'
import { LandingPoints } from './LandingPoints'

it('opens the check-in for free points, not the trivia, if the check-in is still loading', async () => {
  reset()
  connectApp()
  await userAction.setToken(tokenOf('budi'), true)
  state.faults.set('getDailyCheckInData', 'hang')
  const navigate = jest.spyOn(RootNavigation, 'navigate').mockImplementation(() => {})
  render(
    <NavigationContext value={createMockNavigation() as never}>
      <AppProviders>
        <LandingPoints onPressVouchers={() => {}} />
      </AppProviders>
    </NavigationContext>,
  )
  fireEvent.click(screen.getByLabelText('Dapatkan poin gratis'))
  expect(navigate).toHaveBeenCalledWith('GameLanding', { tabIndex: 5 })
})
