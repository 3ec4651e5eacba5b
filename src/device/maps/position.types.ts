export interface PositionOptions {
  /** Satellite positioning where there is any. */
  enableHighAccuracy?: boolean
  /** Milliseconds until the request fails. */
  timeout?: number
  /** Milliseconds: how old a remembered position may be. */
  maximumAge?: number
}

export interface Position {
  coords: {
    latitude: number
    longitude: number
    accuracy?: number | null
    altitude?: number | null
    heading?: number | null
    speed?: number | null
  }
  timestamp: number
}

/** 1 refused, 2 no position found, 3 too late, 5 the device's location services are off. */
export class PositionError extends Error {
  constructor(
    readonly code: 1 | 2 | 3 | 5,
    message: string,
  ) {
    super(message)
  }
}
