import { render } from '@testing-library/react'
import { View } from 'react-native'
import { createFormPage, FormPageContext } from '@/ui/kit/formPage'
import { AppearingFields } from './AppearingFields'

test('scrolls to fields that appear, but not to those that the page opens with', () => {
  const page = { ...createFormPage(), reveal: jest.fn() }
  const form = (isShown: boolean) => (
    <FormPageContext value={page}>
      <AppearingFields isShown={isShown}>
        <View />
      </AppearingFields>
    </FormPageContext>
  )
  const { rerender } = render(form(true))
  expect(page.reveal).not.toHaveBeenCalled()
  rerender(form(false))
  rerender(form(true))
  expect(page.reveal).toHaveBeenCalledTimes(1)
})
