import type { ScreenProps } from '@/data/navigation/feature'
import { buildConfig } from '@/device/system/build'
import { useNeeded } from '@/features/motor'
import { Text } from '@/ui/kit/Text'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import type { RecommendationParams } from '../params'
import { useBooking } from '../start/useBooking'

/** One dealer grants no priority, and doesn't promise it. */
const WITHOUT_PRIORITY = 'QVK'

/** The dealer proposes a day for the next service. */
export function BookingRecommendationLanding({ navigation, route }: ScreenProps<RecommendationParams>) {
  const { torve = null, motor, booking_date } = route.params ?? {}
  const { handleBooking } = useBooking({ navigationDef: navigation })
  useNeeded(navigation, motor)
  const title = (
    <Text center bold size20 black marginBottomSmall role="heading" aria-level={1}>
      {'Kamu dapat jadwal servis\n'}
      {buildConfig.MDCode === WITHOUT_PRIORITY ? null : (
        <Text bold size20 main>
          prioritas
        </Text>
      )}
      {` dari ${buildConfig.AppName}`}
    </Text>
  )
  return (
    <ConfirmationTemplate
      navigation={navigation}
      imgName="img-journey"
      title={title}
      description="Yuk konfirmasi jadwal servismu dan lengkapi beberapa informasinya ya"
      footerOptions={{
        buttonFlexDirection: 'column',
        button: [
          { text: 'Abaikan', full: true, bordered: true, onPress: () => navigation.goBack() },
          {
            text: 'Lanjut Konfirmasi',
            full: true,
            onPress: () => motor && handleBooking(motor, true, torve, { date: booking_date }),
          },
        ],
      }}
    />
  )
}
