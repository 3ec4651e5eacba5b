import { store } from '@/data/store'
import { jorfAction, userAction } from '@/data/store/actions'
import type { FlowBag } from '@/data/store/define'
import type { UserFlow } from '@/data/store/userFlow'
import { tradeInStepType } from '@/helpers/enums'

/** Changes values of the catalogue's bag; what others have put there meanwhile stays. */
export const setMotorCatalog = (change: FlowBag, more: Partial<UserFlow> = {}) =>
  userAction.set({ motorCatalog: { ...store.getState().userFlow.motorCatalog, ...change }, ...more })

/** Whether a new motorcycle is being chosen for an old one that has been graded. An abandoned road doesn't count. */
export const isTradeInFirst = ({ tradeInFlow, txTradeIn }: UserFlow) =>
  tradeInFlow === tradeInStepType.T2 && !!txTradeIn?.tradein?.id

/**
 * A cancelled trade-in, or one that an order has taken along, is over: no later purchase may carry it. The order that
 * goes on without it keeps its transaction.
 */
export function endTradeIn({ keepTransaction = false } = {}) {
  jorfAction.setHasTradeIn(false)
  const ended = { tradeIn: undefined, ...(!keepTransaction && { motorcycle_transaction_id: null }) }
  return setMotorCatalog(ended, { txTradeIn: {}, tradeInFlow: undefined })
}
