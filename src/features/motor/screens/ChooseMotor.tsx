import { useState } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import type { MotorRecord } from '@/data/records/motor'
import { useAppSelector } from '@/data/store'
import { OTPConfig } from '@/helpers/codes'
import { CardMotor } from '../cards/CardMotor'
import { CardAddMotor } from '../components/DealerMotorsCard'
import { MotorChoice } from '../components/MotorChoice'
import { motorNavigation } from '../openers'
import type { ChooseMotorParams } from '../params'
import { useMotorCdbAPI } from '../useMotor'

/** Which motorcycle needs help on the road, or gets the service that a voucher pays. */
export function ChooseMotor({ navigation, route }: ScreenProps<ChooseMotorParams>) {
  const { inventory_id = '', voucherType = '', voucherCategory_id = '' } = route.params ?? {}
  // As it was opened: a motorcycle that is added from here begins a road of its own.
  const [isEmergency] = useState(useAppSelector(({ addMotorEmergency }) => Boolean(addMotorEmergency.isFromEmergency)))
  const hasDealerMotors = useMotorCdbAPI().data.length > 0
  // Only what was known at the start: nothing pushes the cards down under the finger.
  const [isShowCardHaveMotorCDB, setShowCardHaveMotorCDB] = useState(hasDealerMotors)

  const handleChooseMotor = (motorData: MotorRecord) =>
    isEmergency
      ? navigation.navigate('EmergencyServiceForm', { motorData, isMotorDataFill: true })
      : navigation.navigate('VoucherOtpTorve', {
          type: OTPConfig.type.voucher,
          promo_id: inventory_id,
          motorData,
          voucherCategory_id,
          voucherType,
        })

  return (
    <MotorChoice
      navigation={navigation}
      header={
        isShowCardHaveMotorCDB && hasDealerMotors && !isEmergency ? (
          <CardAddMotor
            onPressButton={motorNavigation(navigation).navigateToAddMotorCDB}
            onPressClose={() => setShowCardHaveMotorCDB(false)}
          />
        ) : null
      }
      renderCard={(record, shared) =>
        isEmergency ? (
          <CardMotor {...record} {...shared} mode="myMotor" isHideInsurance onPress={() => handleChooseMotor(record)} />
        ) : (
          <CardMotor
            {...record}
            {...shared}
            mode="myMotorV2"
            showChooseMotor
            onChooseMotor={() => handleChooseMotor(record)}
            onPress={() => handleChooseMotor(record)}
          />
        )
      }
    />
  )
}
