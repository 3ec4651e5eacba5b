import { NavigationContext } from '@react-navigation/native'
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { Provider } from 'react-redux'
import { store } from '@/data/store'
import { requestPermissions } from '@/device/system/permissions'
import { standInNavigation } from '../../../../scripts/jest/standIns'
import { ConfirmationLocation } from './ConfirmationLocation'

const { GRANTED, DENIED, BLOCKED } = requestPermissions.RESULTS

const navigation = standInNavigation()

afterEach(() => {
  jest.restoreAllMocks()
  navigation.replace.mockClear()
})

test.each([
  ['was allowed elsewhere', GRANTED, false, 'form'],
  ['is allowed when asked for', DENIED, true, 'form'],
  ['is refused once more', DENIED, false, 'settings'],
  ['can no longer be asked for', BLOCKED, false, 'settings'],
])('the position %s', async (_, status, isAllowed, next) => {
  jest.spyOn(requestPermissions, 'checkGeoLocationPermissions').mockResolvedValue(status)
  jest.spyOn(requestPermissions, 'requestGeoLocationPermissions').mockResolvedValue(isAllowed)
  const settings = jest.spyOn(requestPermissions, 'openDeviceSettings').mockResolvedValue()
  render(
    <Provider store={store}>
      <NavigationContext value={navigation as never}>
        <ConfirmationLocation
          navigation={navigation as never}
          route={{ key: '', name: 'BlankPage', params: {} } as never}
        />
      </NavigationContext>
    </Provider>,
  )
  fireEvent.click(screen.getByText('Izinkan Akses Lokasi'))
  const [expected, other] = next === 'form' ? [navigation.replace, settings] : [settings, navigation.replace]
  await waitFor(() => expect(expected).toHaveBeenCalled())
  expect(other).not.toHaveBeenCalled()
})
