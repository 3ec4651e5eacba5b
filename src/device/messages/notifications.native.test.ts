import notifyKit, { type Event, type Notification } from 'react-native-notify-kit'
import { notifications } from './notifications.native'

jest.mock('react-native-notify-kit', () => ({
  __esModule: true,
  default: { getInitialNotification: jest.fn(), onBackgroundEvent: jest.fn(), onForegroundEvent: () => () => {} },
  AndroidImportance: {},
  EventType: { PRESS: 1 },
}))
const kit = jest.mocked(notifyKit)

it('tells once of a tap that found the app out of sight, or that started it', async () => {
  notifications.setBackgroundHandler(async () => {})
  const tap = (id: string) =>
    kit.onBackgroundEvent.mock.calls[0]?.[0]({ type: 1, detail: { notification: { id } } } as Event)
  const told: string[] = []
  const stop = notifications.onEvent(({ notification }) => told.push(notification.id))

  kit.getInitialNotification.mockResolvedValue({
    notification: { id: 'first' } as Notification,
    pressAction: { id: '' },
  })
  await expect(notifications.getInitial()).resolves.toMatchObject({ id: 'first' })
  await tap('first')
  await tap('second')
  stop()
  await tap('third')
  expect(told).toEqual(['second'])
})
