import { act, render, screen, waitFor } from '@testing-library/react'
import { Text } from '@/ui/kit/Text'
import { FormSheet } from './FormSheet'
import type { SheetFrameProps } from './frame'

let frame: SheetFrameProps
jest.mock('./PlainSheet', () => ({
  plainSheet: {
    Frame: (props: SheetFrameProps) => {
      frame = props
      return props.children
    },
  },
}))

test('closes although the rise goes on and reports its end after the back button', async () => {
  const onClose = jest.fn()
  render(
    <FormSheet visible onClose={onClose}>
      <Text>Isi</Text>
    </FormSheet>,
  )
  act(() => frame.onChange(0))
  window.history.replaceState(null, '')
  act(() => window.dispatchEvent(new PopStateEvent('popstate')))
  act(() => frame.onChange(0))
  await waitFor(() => expect(screen.queryByText('Isi')).toBeNull())
  expect(onClose).toHaveBeenCalledTimes(1)
})
