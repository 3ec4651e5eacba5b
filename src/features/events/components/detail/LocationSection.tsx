import { StyleSheet, View } from 'react-native'
import type { EventRecord } from '@/data/records/event'
import type { Coordinates } from '@/data/records/location'
import { Link } from '@/device/links'
import { normalizeToNumber, printDirectionInKm } from '@/helpers/numbers'
import { getDistanceFromLatLonInKm } from '@/helpers/places'
import { BaseTouch } from '@/ui/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appMetrics } from '@/ui/theme'
import { Section } from './Section'

interface LocationSectionProps {
  event: EventRecord
  userLocation?: Coordinates | null
}

/** Where the event is, and how far. */
export function LocationSection({ event, userLocation }: LocationSectionProps) {
  const { location, type } = event
  if (type === 'online' || !location) return null
  const latitude = normalizeToNumber(event.latitude)
  const longitude = normalizeToNumber(event.longitude)
  const isPlaced = latitude !== 0 && longitude !== 0
  const distance =
    isPlaced && userLocation?.latitude && userLocation.longitude
      ? getDistanceFromLatLonInKm(userLocation.latitude, userLocation.longitude, latitude, longitude)
      : undefined
  return (
    <Section icon="iconLocation2" title="Lokasi">
      <View style={styles.texts}>
        <Text size14 black>
          {location}
        </Text>
        {distance === undefined ? null : <Text size12>{printDirectionInKm(distance)}</Text>}
      </View>
      {isPlaced ? (
        <BaseTouch hitSlop={12} onPress={() => void Link.geo(latitude, longitude)} style={styles.link}>
          <Text semibold size14 main>
            Lihat Detail Lokasi
          </Text>
          <SvgIcon name="iconRightArrow" size={18} color={appColors.collection.main} />
        </BaseTouch>
      ) : null}
    </Section>
  )
}

const styles = StyleSheet.create({
  texts: { gap: 2 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: appMetrics.gutter.extraSmall },
})
