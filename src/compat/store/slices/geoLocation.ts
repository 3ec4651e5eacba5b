import type { Position } from '@/data/records/location'
import { slice } from '@/data/store/define'

export const TYPE = { GET: 'LOCATION_GET', ERROR: 'LOCATION_ERROR', UPDATE: 'LOCATION_UPDATE' } as const

type GeoLocationState = Partial<Position['coords']> & {
  canRender: 0 | 1
  error?: boolean
  [field: string]: unknown
}

/** The last device position, or why there is none. */
export const geoLocationReducer = slice<GeoLocationState>(
  { canRender: 0 },
  {
    [TYPE.GET]: (state, { payload }: { payload?: Position }) => ({
      ...state,
      ...payload?.coords,
      canRender: 1,
      error: false,
    }),
    [TYPE.ERROR]: (state, { payload }: { payload?: object }) => ({ ...state, ...payload, canRender: 0, error: true }),
    [TYPE.UPDATE]: (state, { payload }: { payload?: Position }) => ({
      ...state,
      ...payload?.coords,
      canRender: 0,
      error: false,
    }),
  },
)
