import { NavigationContext } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react'
import type { CreditScoreFormValues } from '@/data/records/credit'
import { AppProviders } from '../../../../scripts/jest/AppProviders'
import { CreditPersonalForm } from './CreditPersonalForm'

const navigation = { isFocused: () => true, addListener: () => () => {}, canGoBack: () => true, goBack: jest.fn() }

test('what was filled in is there again after a look at the step before', () => {
  let kept: CreditScoreFormValues | undefined
  const open = () =>
    render(
      <AppProviders>
        <NavigationContext value={navigation as never}>
          <CreditPersonalForm
            navigation={navigation as never}
            route={{
              key: '',
              name: 'BlankPage',
              params: { entered: kept, onLeave: (entered) => (kept = entered) },
            }}
          />
        </NavigationContext>
      </AppProviders>,
    )
  const mother = () => screen.getByLabelText<HTMLInputElement>('Nama Ibu Kandung')
  const { unmount } = open()
  fireEvent.change(mother(), { target: { value: 'Siti Rahayu' } })
  unmount()
  open()
  expect(mother().value).toBe('Siti Rahayu')
})
