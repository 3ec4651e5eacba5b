import { launchCameraAsync } from 'expo-image-picker'
import { connectDevice } from '@/device/ports'
import { pickPicture } from './picturePicker.native'

jest.mock('expo-image-manipulator', () => ({}))
jest.mock('expo-image-picker', () => ({
  launchCameraAsync: jest.fn(),
  requestCameraPermissionsAsync: async () => ({ granted: false }),
}))

it('shows the way to the settings when the camera is refused, and leaves nothing more to tell', async () => {
  const showModal = jest.fn()
  connectDevice({ showModal })
  await expect(pickPicture({ source: 'camera' })).resolves.toEqual({ cancelled: true })
  expect(showModal).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Akses Kamera Ditolak', buttonYes: 'Pengaturan' }),
  )
  expect(launchCameraAsync).not.toHaveBeenCalled()
})
