import { fireEvent, render, screen } from '@testing-library/react'
import LeafletMap from '@/device/maps/leafletMap.web'

jest.mock('leaflet/dist/leaflet.css', () => ({}))

const coordinate = { latitude: -6.2, longitude: 106.8 }

test('a pin that opens something is a button for the keyboard too, any other is none', () => {
  const open = jest.fn()
  const markers = [
    { id: 'shop', coordinate, label: 'Torve Menteng', onPress: open },
    { id: 'home', coordinate, label: 'Rumah' },
  ]
  jest.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null)
  render(<LeafletMap initialRegion={coordinate} markers={markers} />)
  fireEvent.keyPress(screen.getByRole('button'), { key: 'Enter', charCode: 13 })
  expect(open).toHaveBeenCalledTimes(1)
})
