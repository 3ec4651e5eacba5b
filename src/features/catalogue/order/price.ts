import { rodanaQueryClient } from '@/data/queries/queryClient'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import type { MotorOrderPayload } from '@/data/records/motorOrder'
import { motorQuery } from '../api/catalogue'
import { getMotorPrice } from '../rules/prices'
import { fetchEstimate } from '../useSimulation'

type Order = Partial<MotorOrderPayload>

/** The motorcycle of an order, as it is for sale at this moment. */
export const lookAtMotor = async ({ varian_id, regional_id }: Order) =>
  (await rodanaQueryClient.fetchQuery({ ...motorQuery(varian_id ?? '', regional_id), staleTime: 0, retry: false })).data

/** What so many of a motorcycle cost; nothing while it has no price. */
export const sumOf = (motor: MotorCatalogProduct | null | undefined, { qty }: Order) =>
  (motor && getMotorPrice(motor).price * (qty ?? 1)) || undefined

/** The chosen colour is an article of its own, and travels with the order. */
export const colourOf = (motor: MotorCatalogProduct | null | undefined, { color_id }: Order) =>
  motor?.product_color?.find(({ id }) => id === color_id)

/** What is ordered on credit, and what it costs a month on the order's terms. */
export async function lookAtCredit(order: Order) {
  const { dp_amount, credit_month } = order
  const motor = await lookAtMotor(order)
  return {
    motor: colourOf(motor, order),
    installment: dp_amount && credit_month ? await fetchEstimate(motor, dp_amount, credit_month) : undefined,
  }
}
