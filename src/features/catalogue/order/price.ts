import { rodanaQueryClient } from '@/data/queries/queryClient'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import type { MotorOrderPayload } from '@/data/records/motorOrder'
import { motorQuery } from '../api/catalogue'
import { getMotorPrice } from '../rules/prices'
import { fetchEstimate } from '../useSimulation'

type Order = Partial<MotorOrderPayload>

const lookAtMotor = async ({ varian_id, regional_id }: Order) =>
  (await rodanaQueryClient.fetchQuery({ ...motorQuery(varian_id ?? '', regional_id), staleTime: 0, retry: false })).data

/** What so many of a motorcycle cost; nothing while it has no price. */
export const sumOf = (motor: MotorCatalogProduct | null | undefined, { qty }: Order) =>
  (motor && getMotorPrice(motor).price * (qty ?? 1)) || undefined

/** What an order costs at this moment. */
export const lookAtPrice = async (order: Order) => sumOf(await lookAtMotor(order), order)

/** What it costs a month, on the order's terms. */
export async function lookAtInstallment(order: Order) {
  const { dp_amount, credit_month } = order
  if (!dp_amount || !credit_month) return undefined
  return (await fetchEstimate(await lookAtMotor(order), dp_amount, credit_month))?.monthly_installment
}
