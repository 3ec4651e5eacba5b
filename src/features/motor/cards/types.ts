import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { CdbMotorRecord, DashboardTrackingOrder, MotorRecord } from '@/data/records/motor'

type Action = () => unknown

/** What all cards of motorcycles have in common. */
export interface MotorCardProps {
  onPress?: Action
  type?: string
  vehicle_number?: string
  image?: string
  /** "-" is drawn for a date that can't be read; nothing when it is empty. */
  next_service?: string
  insurance_status?: ReactNode
  /** Registered from the dealers' sales records: shows the verified mark. */
  isPrepopulated?: boolean
  contractService?: MotorRecord['contract_service']
  style?: StyleProp<ViewStyle>
}

export interface MyMotorCardProps extends MotorCardProps {
  /** "Booking Servis" */
  onButtonPress?: Action
  rightIcon?: unknown
  isNotEligibleInsurancePurchase?: boolean
}

export interface ButtonedCardProps extends MotorCardProps {
  /** "Booking Servis" */
  onButtonPress?: Action
  /** "Scan QR Code" */
  showSecondButton?: unknown
  onSecondButtonPress?: Action
  showDeleteButton?: boolean
  onDeleteButtonPress?: Action
  /** "Pilih" takes the place of "Booking Servis". */
  showChooseMotor?: boolean
  onChooseMotor?: Action
  buttonDisabled?: boolean
}

export interface DealerMotorCardProps {
  engine_number?: string
  type?: Partial<CdbMotorRecord['type']>
  /** "Verifikasi" */
  onButtonPress?: Action
  showDeleteButton?: boolean
  onDeleteButtonPress?: Action
  buttonDisabled?: boolean
  style?: StyleProp<ViewStyle>
}

export interface DashboardCardProps extends MotorCardProps {
  /** "QR Motor" */
  onLeftButtonPress?: Action
  /** "Booking Servis"; `onButtonPress` is its older name. */
  onRightButtonPress?: Action
  onButtonPress?: Action
  onFreeServicePress?: Action
  onCheckHistoryServicePress?: Action
  /** The workshop can scan this motorcycle for its free service. */
  showSecondButton?: unknown
  onSecondButtonPress?: Action
  showDeleteButton?: boolean
  onDeleteButtonPress?: Action
  ribbonText?: string
  tourKey?: string
  zone?: number
  index?: number
}

export interface TrackingCardProps extends Partial<DashboardTrackingOrder['motor_detail']> {
  onPress?: Action
  onButtonPress?: Action
  buttonText?: string
  style?: StyleProp<ViewStyle>
}

/** What the dates and the insurance line are made of. */
interface Derived {
  next_service_date?: string
  pa_insurance_date?: string
  is_cross_md?: MotorRecord['is_cross_md']
  isHideInsurance?: boolean
}

/** What decides which card is drawn. */
export interface Choice extends Derived {
  mode?: string
  type?: unknown
  onPress?: Action
  style?: StyleProp<ViewStyle>
}

type Mode<Name, Props> = { mode: Name } & Derived & Props

/** The caller spreads a record and names the way of drawing it. */
export type CardMotorProps =
  | ({ type: 'add'; mode?: string } & Pick<MotorCardProps, 'onPress' | 'style'>)
  | Mode<'myMotor', MyMotorCardProps>
  | Mode<'myMotorV2', ButtonedCardProps>
  | Mode<'myMotorCDB', DealerMotorCardProps>
  | Mode<'myMotorDashboard', DashboardCardProps>
  | Mode<'myMotorDashboardSkeleton', Pick<MotorCardProps, 'style'>>
  | Mode<'history', MotorCardProps>
  | Mode<'trackingOrder', TrackingCardProps>
  | ({ mode?: undefined } & Derived & MotorCardProps)
