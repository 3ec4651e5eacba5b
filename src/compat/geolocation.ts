import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { readPosition } from '@/device/maps/position'
import { RESULTS, requestPermissions } from '@/device/system/permissions'

/**
 * Returns the query for the device's position. It runs only once the permission is granted; `requestPermission` asks
 * the user for it.
 */
export function useGeolocationQuery() {
  const [hasPermission, setPermission] = useState(false)

  useEffect(() => {
    let isMounted = true
    requestPermissions.checkGeoLocationPermissions().then(
      (status) => isMounted && setPermission(status === RESULTS.GRANTED),
      () => {},
    )
    return () => {
      isMounted = false
    }
  }, [])

  const query = useQuery({ queryKey: ['geolocation'], queryFn: () => readPosition(), enabled: hasPermission })
  const requestPermission = async (): Promise<boolean> => {
    const isGranted = await requestPermissions.requestGeoLocationPermissions()
    setPermission(isGranted)
    return isGranted
  }
  return { ...query, hasPermission, requestPermission }
}
