import { startHttpMetric } from '@/device/reports/firebase'
import { turns } from '../../../scripts/jest/turns'
import { startMetric } from './metric'

jest.mock('@/device/reports/firebase')
const monitor = jest.mocked(startHttpMetric)

const broken = async () => {
  throw new Error('no performance monitoring here')
}
const setHttpResponseCode = jest.fn()

// A rejection that nobody takes fails the test by itself.
test.each([
  ['never starts', broken],
  ['breaks while it measures', async () => ({ setHttpResponseCode, stop: broken })],
])('a monitor that %s leaves the request alone', async (_, start) => {
  monitor.mockImplementation(start as never)
  startMetric('https://backend.example/api/getProfile?id=7')
  startMetric('https://backend.example/api/getProfile?id=7').stop(200)
  await turns(1)
  expect(monitor).toHaveBeenLastCalledWith('https://backend.example/api/getProfile', 'GET')
})
