import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { RootNavigation } from '@/data/navigation/root'
import type { MotorRecord } from '@/data/records/motor'
import { formatDate } from '@/helpers/dates'
import { BaseTouch } from '@/ui/BaseTouch'
import { CardWideSkeleton } from '@/ui/CardWideSkeleton'
import { Img } from '@/ui/Img'
import { Button } from '@/ui/kit/Button'
import { Text } from '@/ui/kit/Text'
import { SvgIcon } from '@/ui/SvgIcon'
import { appColors, appFonts, appMetrics } from '@/ui/theme'
import { useMyMotorQuery } from '../api'

const { main, softblack, white } = appColors.collection
const { gutter, screenWidth } = appMetrics
/** The next card peeps in, so that everybody sees that there is more. */
const CARD = screenWidth - gutter.base * 2 - 42
const openAll = () => RootNavigation.navigate('MyMotor')

export function MyMotors() {
  const { data, isError, refetch } = useMyMotorQuery()
  const motors = data?.data
  return (
    <View>
      <View style={styles.heading}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Motor Saya
        </Text>
        {motors?.length ? (
          <BaseTouch hitSlop={12} onPress={openAll}>
            <Text style={styles.more}>Lihat Semua</Text>
          </BaseTouch>
        ) : null}
      </View>
      {motors?.length ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.list}>
          {motors.map((motor) => (
            <MotorCard key={motor.id} motor={motor} />
          ))}
        </ScrollView>
      ) : motors ? (
        <Message picture="emptyMotor" text="Tambahkan motor Kamu untuk booking servis dan klaim servis gratis.">
          <Button small text="Tambah Motor" onPress={openAll} />
        </Message>
      ) : isError ? (
        <Message picture="iconMotorFailed" text="Motor Kamu belum bisa ditampilkan.">
          <Button small bordered text="Coba Lagi" onPress={() => refetch()} />
        </Message>
      ) : (
        <View style={styles.list}>
          <CardWideSkeleton width={CARD} height={210} radius={16} />
        </View>
      )}
    </View>
  )
}

function MotorCard({ motor }: { motor: MotorRecord }) {
  const { id, type, vehicle_number, assembly_year, image, next_service_date } = motor
  return (
    <BaseTouch style={[styles.card, styles.motor]} onPress={() => RootNavigation.navigate('Motor_Detail', { id })}>
      <Text numberOfLines={1} style={styles.name}>
        {type}
      </Text>
      <Text style={styles.plate}>{[vehicle_number, assembly_year].filter(Boolean).join(' · ')}</Text>
      <Img isURL={Boolean(image)} name={image || 'emptyMotor'} style={styles.picture} resizeMode="contain" />
      {next_service_date ? (
        <View style={styles.service}>
          <SvgIcon name="iconCalendarRed" />
          <Text style={styles.serviceText}>
            Servis berikutnya <Text style={styles.date}>{formatDate(next_service_date, 'D MMM YYYY')}</Text>
          </Text>
        </View>
      ) : null}
    </BaseTouch>
  )
}

const Message = ({ picture, text, children }: { picture: string; text: string; children: ReactNode }) => (
  <View style={[styles.card, styles.message]}>
    <Img name={picture} style={styles.messagePicture} resizeMode="contain" />
    <Text style={styles.messageText}>{text}</Text>
    {children}
  </View>
)

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 12,
    paddingHorizontal: gutter.base,
  },
  title: { fontFamily: appFonts.family.semibold, fontSize: 16, color: '#333' },
  more: { fontFamily: appFonts.family.semibold, fontSize: 13, color: main },
  list: { gap: 12, paddingHorizontal: gutter.base, paddingBottom: gutter.large },
  card: {
    borderRadius: appMetrics.rounded.large,
    backgroundColor: white,
    boxShadow: '0 2px 12px rgba(4, 8, 16, 0.07)',
  },
  motor: { width: CARD, padding: gutter.base },
  name: { fontFamily: appFonts.family.semibold, fontSize: 15, color: '#333' },
  plate: { marginTop: 2, fontSize: 12, color: softblack },
  picture: { width: '100%', height: 110, marginVertical: 12 },
  service: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: -gutter.base,
    paddingTop: 12,
    paddingHorizontal: gutter.base,
    borderTopWidth: 1,
    borderTopColor: appColors.collection.newSoftGray,
  },
  serviceText: { fontSize: 12, color: softblack },
  date: { fontFamily: appFonts.family.semibold, color: '#333' },
  message: { alignItems: 'center', gap: 12, marginHorizontal: gutter.base, marginBottom: gutter.large, padding: 24 },
  messagePicture: { width: 96, height: 96 },
  messageText: { fontSize: 14, textAlign: 'center', color: softblack },
})
