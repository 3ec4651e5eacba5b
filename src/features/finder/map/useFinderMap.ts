import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { alert } from '@/data/popups'
import { useMdConfig } from '@/data/queries/useMdConfig'
import type { TorveRecord } from '@/data/records/finder'
import { useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'
import type { Coordinate, MapHandle, Region } from '@/device/maps/map'
import { geoLocation } from '@/device/maps/position'
import { hideToast } from '@/device/messages/toast'
import { startTrace, traceStop } from '@/device/reports/trace'
import { appMetrics } from '@/ui/theme'
import { coordinateOf, NEAR, regionAbove, regionBetween, type Span } from '../rules'

/** Measures from the first drawing until the answer is called, or until the page is left. */
function useOpeningTrace(name?: string) {
  const running = useRef<ReturnType<typeof startTrace>>(undefined)
  const [stop] = useState(() => () => {
    running.current?.then(traceStop)
    running.current = undefined
  })
  useEffect(() => {
    running.current = startTrace(name)
    return stop
  }, [name, stop])
  return stop
}

const isSame = (one?: Coordinate, other?: Coordinate) =>
  one?.latitude === other?.latitude && one?.longitude === other?.longitude

interface FinderMapOptions {
  maxZoom?: number
  minZoom?: number
  /** Names the measurement of how long the page takes to show its map. */
  trace?: string
  /** The person's position became known, or they moved on. */
  onLocated?: (position: Coordinate) => void
  /** The device gives none. A refusal has already been answered with the way to the settings. */
  onNotLocated?: (error: { code?: number }) => void
  /** No way can be shown to a place without a position. */
  onUnreachable?: () => void
}

const { windowHeight: height, windowWidth: width } = appMetrics

/** What every map of the finder can do: know where the person is, go to a place, show the way there. */
export function useFinderMap({ maxZoom = 30, minZoom = 2, trace, ...events }: FinderMapOptions = {}) {
  const ref = useRef<MapHandle>(null)
  /** Where the map is to go once it is there. */
  const waiting = useRef<Region>(undefined)
  const isReady = useRef(false)
  const opened = useOpeningTrace(trace)
  const { location: home } = useMdConfig()
  const start: Region = {
    ...(coordinateOf(home) ?? { latitude: -6.1754, longitude: 106.8272 }),
    latitudeDelta: 0.01,
    longitudeDelta: 0.1,
  }
  const [centre, setCentre] = useState<Region>()
  const [destination, setDestination] = useState<TorveRecord>()

  const stored = useAppSelector(({ userFlow }) => userFlow.location)
  const reported = stored?.isError ? undefined : coordinateOf(stored?.coords)
  const [user, setUser] = useState(reported)
  if (reported && !isSame(reported, user)) setUser(reported)

  const located = useEffectEvent((position: Coordinate) => events.onLocated?.(position))
  const [latitude, longitude] = [user?.latitude, user?.longitude]
  useEffect(() => {
    if (latitude && longitude) located({ latitude, longitude })
  }, [latitude, longitude])

  const move = (region: Region, milliseconds: number) => {
    if (isReady.current) ref.current?.animateToRegion(region, milliseconds)
    else waiting.current = region
  }
  const ready = () => {
    isReady.current = true
    opened()
    if (waiting.current) ref.current?.animateToRegion(waiting.current, 0)
    waiting.current = undefined
  }

  /** `covered` is what a sheet hides of the map at the bottom. */
  const centreOn = (place?: TorveRecord | Coordinate | null, span: Span = NEAR, covered = 0, milliseconds = 2000) => {
    const point = coordinateOf(place)
    if (!point) return
    move(regionAbove(point, span, { width, height, covered, maxZoom }), milliseconds)
  }

  /** Draws the way to a place and shows both its ends. */
  const handleDirection = (place: TorveRecord) => {
    setDestination(place)
    if (!user) return
    const end = coordinateOf(place)
    if (end) move(regionBetween(user, end), 1000)
    else if (events.onUnreachable) events.onUnreachable()
    else alert('Terjadi kesalahan')
  }

  const locate = async () => {
    if (user) return centreOn(user)
    try {
      const { coords } = await geoLocation.getCurrentPosition()
      userAction.setLocationFromMaps(coords)
    } catch (error) {
      events.onNotLocated?.(error as { code?: number })
    }
  }

  return {
    ref,
    ready,
    /** The map was taken away; it will be drawn anew. */
    gone: () => {
      isReady.current = false
      if (destination) hideToast()
    },
    minZoom,
    maxZoom,
    start,
    /** Where the map last came to rest. */
    centre,
    setCentre,
    user,
    /** The person refused their position, or the device has none. */
    isLost: Boolean(stored?.isError) && !user,
    destination,
    centreOn,
    handleDirection,
    endWay: () => {
      if (destination) hideToast()
      setDestination(undefined)
    },
    locate,
  }
}

export type FinderMapState = ReturnType<typeof useFinderMap>
