import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { IMPATIENT } from '@/data/blocking'
import { type Answer, FETCH } from '@/data/fetch'
import { useRefetchOnFocus } from '@/data/hooks/useRefetchOnFocus'
import { askAnew, LIVE, rodanaQueryClient } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { InsuranceCategoryType, InsurancePurchaseStatus } from '@/helpers/enums'
import { unpaid } from '@/ui/paying/useQrisPayment'
import type { PurchaseParams } from '../params'
import { cardsOf } from '../rules/cards'

type Id = number | string

const HELD = ['insurance', 'held'] as const

const loadHeld = (category: InsuranceCategoryType, motorcycle_id?: Id) =>
  category === InsuranceCategoryType.motor
    ? FETCH.getMotorInsurance(IMPATIENT, { motorcycle_id })
    : FETCH.getMotorLifeInsurance(IMPATIENT, { motorcycle_id })

const heldQuery = (category: InsuranceCategoryType, motorId?: Id) => ({
  ...LIVE,
  queryKey: [...HELD, category, String(motorId)],
  queryFn: () => loadHeld(category, motorId),
  staleTime: 0,
})

/** A motorcycle's insurances of one kind and the purchases on their way, asked for anew on every visit. */
export function useHeldQuery(category: InsuranceCategoryType, motorId?: Id) {
  const { isLogin } = useAuthRedux()
  const enabled = isLogin && Boolean(motorId)
  const query = useQuery({ ...heldQuery(category, motorId), select: cardsOf, enabled })
  useRefetchOnFocus(query.refetch, enabled)
  return query
}

export const insurancesChanged = () => askAnew(HELD)

const findPurchase = (held?: Answer<'getMotorInsurance'>, id?: Id) =>
  held?.transaction?.find((purchase) => String(purchase.id) === String(id))

/** The motorcycle among whose insurances a purchase was seen. */
const motorOf = (category: InsuranceCategoryType, id?: Id) =>
  rodanaQueryClient
    .getQueriesData<Answer<'getMotorInsurance'>>({ queryKey: [...HELD, category] })
    .map(([, held]) => findPurchase(held, id)?.user_motorcycle_id)
    .find(Boolean)

/** One purchase on its way, among the insurances of its motorcycle. */
export function usePurchase({ id, insuranceType = InsuranceCategoryType.motor, ...given }: PurchaseParams) {
  const { isLogin } = useAuthRedux()
  const [motorId] = useState(() => given.motorId ?? motorOf(insuranceType, id))
  const query = useQuery({
    ...heldQuery(insuranceType, motorId),
    select: (held) => findPurchase(held, id) ?? null,
    enabled: isLogin && Boolean(id && motorId),
  })
  return { ...query, purchase: query.data, motorId }
}

/** Rejects while the insurer waits for the money. A purchase that is gone has become a policy. */
export async function checkPaid(id: Id, category: InsuranceCategoryType, motorId?: Id) {
  if (!motorId) throw unpaid()
  const waiting = findPurchase(await loadHeld(category, motorId), id)
  if (waiting && waiting.status !== InsurancePurchaseStatus.active) throw unpaid()
}
