import { useState } from 'react'
import { View } from 'react-native'
import { MapView } from '@/device/maps/map'
import { Text } from '@/ui/kit/Text'
import { type AddressValue, InputAddress } from '@/ui/places/InputAddress'
import { InputMap, type MapPoint } from '@/ui/places/InputMap'
import MapViewDirections, { type RouteResult } from '@/ui/places/MapViewDirections'
import { appColors } from '@/ui/theme'
import type { Samples } from './basics'
import { LONG } from './texts'

const HOME = { latitude: -6.2607, longitude: 106.7816 }
const WORKSHOP = { latitude: -6.2441, longitude: 106.8005 }
const BETWEEN = { latitude: -6.2524, longitude: 106.791, latitudeDelta: 0.03, longitudeDelta: 0.03 }

const Places = () => {
  const [point, setPoint] = useState<MapPoint>()
  const [address, setAddress] = useState<AddressValue>()
  const [route, setRoute] = useState<RouteResult>()
  return (
    <View>
      <InputMap label="Titik Lokasi" value={point} onChange={setPoint} />
      <InputMap label="Titik Lokasi" value={HOME} />
      <InputAddress label="Alamat Servis" placeholder="Pilih alamat" value={address} onChange={setAddress} />
      <InputAddress label="Alamat Servis" value={{ label: 'Rumah', address: LONG, note: 'pagar hijau' }} />
      <MapView
        initialRegion={BETWEEN}
        markers={[
          { id: 'home', coordinate: HOME },
          { id: 'workshop', coordinate: WORKSHOP },
        ]}
        style={{ height: 240 }}
      >
        <MapViewDirections
          origin={HOME}
          destination={WORKSHOP}
          strokeWidth={5}
          strokeColor={appColors.collection.blue}
          onReady={setRoute}
        />
      </MapView>
      <Text marginTop>{route ? `${route.indoDistance.text}, ${route.indoDuration.text}` : 'Mencari rute ...'}</Text>
    </View>
  )
}

export const places: Samples = { Places }
