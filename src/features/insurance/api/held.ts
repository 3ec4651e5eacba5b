import { useFocusEffect } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useCallback } from 'react'
import { IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { askAnew } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import type { InsurancePurchaseTransaction } from '@/data/records/insurance'
import { useAppSelector } from '@/data/store'
import { InsuranceCategoryType, InsurancePurchaseStatus } from '@/helpers/enums'
import { cardsOf } from '../rules/cards'

type Id = number | string

const HELD = ['insurance', 'held'] as const

/** Where the answers lie in the `fetch` slice: the pages of a purchase find it there. */
const entryOf = (category: InsuranceCategoryType) =>
  category === InsuranceCategoryType.motor ? 'motorInsurance' : 'lifeInsurance'

function loadHeld(category: InsuranceCategoryType, motorcycle_id?: Id) {
  const options = { requestName: entryOf(category), saveToredux: true, ...IMPATIENT }
  return category === InsuranceCategoryType.motor
    ? FETCH.getMotorInsurance(options, { motorcycle_id })
    : FETCH.getMotorLifeInsurance(options, { motorcycle_id })
}

/** A motorcycle's insurances of one kind and the purchases on their way, asked for anew on every visit. */
export function useHeldQuery(category: InsuranceCategoryType, motorId?: Id, isOffered = true) {
  const { isLogin } = useAuthRedux()
  const enabled = isLogin && isOffered && Boolean(motorId)
  const query = useQuery({
    queryKey: [...HELD, category, motorId],
    queryFn: () => loadHeld(category, motorId),
    select: cardsOf,
    enabled,
    staleTime: 0,
  })
  const { refetch } = query
  useFocusEffect(useCallback(() => void (enabled && refetch({ cancelRefetch: false })), [enabled, refetch]))
  return query
}

export const insurancesChanged = () => askAnew(HELD)

/** One purchase on its way, as the motorcycle's insurances told of it last. */
export const usePurchase = (id?: Id, category: InsuranceCategoryType = InsuranceCategoryType.motor) =>
  useAppSelector(({ fetch }) => {
    const transactions: InsurancePurchaseTransaction[] = fetch[entryOf(category)]?.response?.transaction ?? []
    return id === undefined ? undefined : transactions.find((purchase) => String(purchase.id) === String(id))
  })

const UNPAID = { status: 0, msg: 'Sistem masih menunggu pembayaran' }

/** Rejects while the insurer waits for the money. A purchase that is gone has become a policy. */
export async function checkPaid(id: Id, category: InsuranceCategoryType, motorId?: Id) {
  if (!motorId) throw UNPAID
  const { transaction } = await loadHeld(category, motorId)
  const waiting = (transaction as InsurancePurchaseTransaction[] | undefined)?.find(
    (purchase) => String(purchase.id) === String(id),
  )
  if (waiting && waiting.status !== InsurancePurchaseStatus.active) throw UNPAID
}
