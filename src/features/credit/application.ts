import type { MotorOrderPayload } from '@/data/records/motorOrder'
import { store, useAppSelector } from '@/data/store'
import { jorfAction } from '@/data/store/actions'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'

/** The credit application that is under way: the order that it is for, and the choices that led to it. */
export const useApplication = () => useAppSelector(({ jorfReducer }) => jorfReducer)
export const getApplication = () => store.getState().jorfReducer

export const getOrder = (): Partial<MotorOrderPayload> => getApplication().orderPayload

/** The order as it is at this moment takes along what a step has found out. */
export const addToOrder = (fields: Partial<MotorOrderPayload>) =>
  jorfAction.setJorfOrderPayload({ ...getOrder(), ...fields })

/** Which motorcycle it is about; nothing that names the applicant. */
export const aboutOrder = () => {
  const { qty, variant_id } = getOrder()
  return { qty: qty ?? null, motor_id: variant_id ?? null }
}

export const report = (event: keyof typeof ANALYTICS_SCREEN_NAME, about: Record<string, unknown> = aboutOrder()) => {
  void appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME[event], about)
}
