import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { idPath } from '@/data/request'
import { locationService } from '@/data/services/locationService'
import { readPosition } from '@/device/maps/position'
import { RESULTS, requestPermissions } from '@/device/system/permissions'

type Code = string | number | null | undefined

/** Where the device is. It is asked only once the permission is there; `requestPermission` asks the user for it. */
export function useGeolocationQuery() {
  const [hasPermission, setPermission] = useState(false)

  useEffect(() => {
    let isShown = true
    requestPermissions.checkGeoLocationPermissions().then(
      (status) => isShown && setPermission(status === RESULTS.GRANTED),
      () => {},
    )
    return () => {
      isShown = false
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

/** A code becomes a part of the address; a value that starts with a slash is one already. */
const suffixOf = (code: Code) => (String(code).startsWith('/') ? String(code) : idPath(String(code)))

export const useProvinceQuery = () => useQuery({ queryKey: ['provinces'], queryFn: locationService.getProvinces })

export const useCityQuery = ({ province }: { province?: Code }) =>
  useQuery({
    queryKey: ['cities', { province }],
    queryFn: () => locationService.getCities({ province_code: province }),
    enabled: Boolean(province),
  })

export const useSubdistrictQuery = ({ city }: { city?: Code }) =>
  useQuery({
    queryKey: ['subdistricts', { city }],
    queryFn: () => locationService.getSubdistricts({ path: suffixOf(city) }),
    enabled: Boolean(city),
  })

export const useVillageQuery = ({ subdistrict }: { subdistrict?: Code }) =>
  useQuery({
    queryKey: ['villages', { subdistrict }],
    queryFn: () => locationService.getVillages({ path: suffixOf(subdistrict) }),
    enabled: Boolean(subdistrict),
  })
