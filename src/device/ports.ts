/** A popup as the device services ask for it; `showModal` takes it as it is. */
export interface DeviceModal {
  title: string
  text: string
  iconName: string
  buttonYes: string
  buttonNo: string
  onButtonPressYes: () => void
}

/** What the device services need of the rooms above them. Those plug themselves in with `connectDevice`. */
interface DevicePorts {
  showModal: (modal: DeviceModal) => void
  alert: (title: string, text: string) => void
  /** The dealer's switch for analytics events, read anew for every event. */
  isAnalyticsEnabled: () => boolean
  /** The signed-in person's id. */
  userId: () => string | number | undefined
  /** The name of the page in front. */
  page: () => string | undefined
}

const nothing = () => {}

export const ports: DevicePorts = {
  showModal: nothing,
  alert: nothing,
  isAnalyticsEnabled: () => false,
  userId: () => undefined,
  page: () => undefined,
}

export function connectDevice(given: Partial<DevicePorts>): void {
  Object.assign(ports, given)
}
