import { askPermission } from './system.native'

const mockAsk = jest.fn()
jest.mock('react-native-web/dist/index', () => ({
  PermissionsAndroid: {
    PERMISSIONS: { CAMERA: 'camera', ACCESS_FINE_LOCATION: 'fine', ACCESS_COARSE_LOCATION: 'rough' },
    RESULTS: { GRANTED: 'granted', DENIED: 'denied', NEVER_ASK_AGAIN: 'never_ask_again' },
    requestMultiple: (names: string[]) => mockAsk(names),
  },
}))

test('permissions are asked for one after the other, and each once for all who want it', async () => {
  let isOpen = false
  mockAsk.mockImplementation(async (names: string[]) => {
    const answer = isOpen ? 'never_ask_again' : 'granted'
    isOpen = true
    await new Promise((resolve) => setTimeout(resolve, 5))
    isOpen = false
    return Object.fromEntries(names.map((name) => [name, answer]))
  })
  const answers = await Promise.all([askPermission('camera'), askPermission('location'), askPermission('location')])
  expect(answers).toEqual(['granted', 'granted', 'granted'])
  expect(mockAsk).toHaveBeenCalledTimes(2)

  mockAsk.mockRejectedValueOnce(new Error('No activity'))
  await expect(askPermission('location')).rejects.toThrow('No activity')
  await expect(askPermission('location')).resolves.toBe('granted')
})
