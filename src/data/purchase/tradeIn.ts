import { setMotorCatalog } from '@/data/purchase/motorCatalog'
import { jorfAction, userAction } from '@/data/store/actions'
import type { UserFlow } from '@/data/store/userFlow'
import { tradeInStepType } from '@/helpers/enums'

/** Whether a new motorcycle is being chosen for an old one that has been graded. An abandoned road doesn't count. */
export const isTradeInFirst = ({ tradeInFlow, txTradeIn }: Pick<UserFlow, 'tradeInFlow' | 'txTradeIn'>) =>
  tradeInFlow === tradeInStepType.T2 && !!txTradeIn?.tradein?.id

/**
 * A cancelled trade-in, or one that an order has taken along, is over: no later purchase may carry it. The order that
 * goes on without it keeps its transaction.
 */
export async function endTradeIn({ keepTransaction = false } = {}): Promise<void> {
  jorfAction.setHasTradeIn(false)
  await setMotorCatalog({ tradeIn: null, ...(!keepTransaction && { motorcycle_transaction_id: null }) })
  await userAction.set({ txTradeIn: {}, tradeInFlow: undefined })
}
