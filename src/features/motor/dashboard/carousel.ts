import type { DashboardTrackingOrder, MotorRecord } from '@/data/records/motor'

export type CarouselEntry =
  | ({ cardType: 'tracking' } & DashboardTrackingOrder)
  | ({ cardType: 'myMotor' } & MotorRecord)
  | { cardType: 'addMotor' }

const SHOWN_MOTORS = 2

/** What the home page leafs through: orders on their way, the first motorcycles, and an offer to add one. */
export function composeCarouselData(
  motorcycles: readonly MotorRecord[] = [],
  orders: readonly DashboardTrackingOrder[] = [],
): CarouselEntry[] {
  // Papers may still be on their way for a motorcycle that is here and registered.
  const isHere = ({ motor_detail }: DashboardTrackingOrder) =>
    motorcycles.some(({ engine_number }) => engine_number && engine_number === motor_detail?.engine_number)
  const entries: CarouselEntry[] = [
    ...orders.filter((order) => !isHere(order)).map((order) => ({ ...order, cardType: 'tracking' as const })),
    ...motorcycles.slice(0, SHOWN_MOTORS).map((motor) => ({ ...motor, cardType: 'myMotor' as const })),
  ]
  return entries.length ? [...entries, { cardType: 'addMotor' }] : []
}

export function keyOfEntry(entry: CarouselEntry): string {
  if (entry.cardType === 'addMotor') return entry.cardType
  return `${entry.cardType}_${entry.cardType === 'tracking' ? entry.transaction_id : entry.id}`
}
