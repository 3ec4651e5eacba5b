import { NavigationContext } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { RodanaQueryProvider } from '@/data/queries/queryClient'
import type { CreditScoreFormValues } from '@/data/records/credit'
import { store } from '@/data/store'
import { CreditPersonalForm } from './CreditPersonalForm'

const navigation = { isFocused: () => true, addListener: () => () => {}, canGoBack: () => true, goBack: jest.fn() }

test('what was filled in is there again after a look at the step before', () => {
  let kept: CreditScoreFormValues | undefined
  const open = () =>
    render(
      <Provider store={store}>
        <RodanaQueryProvider>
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
        </RodanaQueryProvider>
      </Provider>,
    )
  const mother = () => screen.getByLabelText<HTMLInputElement>('Nama Ibu Kandung')
  const { unmount } = open()
  fireEvent.change(mother(), { target: { value: 'Siti Rahayu' } })
  unmount()
  open()
  expect(mother().value).toBe('Siti Rahayu')
})
