import { slice } from './define'

export const TYPE = { SHOW_SERVICES: 'GLOBAL/SHOW_SERVICES', HIDE_SERVICES: 'GLOBAL/HIDE_SERVICES' } as const

/** Whether the sheet that starts a service booking is open. */
export const servicesReducer = slice(
  { visible: false },
  {
    [TYPE.SHOW_SERVICES]: () => ({ visible: true }),
    [TYPE.HIDE_SERVICES]: () => ({ visible: false }),
  },
)
