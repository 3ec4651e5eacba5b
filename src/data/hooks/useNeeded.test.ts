import { renderHook } from '@testing-library/react'
import { useNeeded } from './useNeeded'

const navigation = { isFocused: jest.fn(), goBack: jest.fn(), addListener: jest.fn() }
const open = (needed: unknown) => renderHook(() => useNeeded(navigation as never, needed))

beforeEach(() => jest.clearAllMocks())

it('leads back when what the page is about is missing', () => {
  navigation.isFocused.mockReturnValue(true)
  open({ id: 1 })
  expect(navigation.goBack).not.toHaveBeenCalled()
  open(undefined)
  expect(navigation.goBack).toHaveBeenCalledTimes(1)
})

it('leaves alone the page that lies over it', () => {
  navigation.isFocused.mockReturnValue(false)
  open(undefined)
  expect(navigation.goBack).not.toHaveBeenCalled()
  const [event, onFocus] = navigation.addListener.mock.calls[0]
  expect(event).toBe('focus')
  onFocus()
  expect(navigation.goBack).toHaveBeenCalledTimes(1)
})
