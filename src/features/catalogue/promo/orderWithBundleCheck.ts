import type { RefObject } from 'react'
import { blocking } from '@/data/blocking'
import { setMotorCatalog } from '@/data/purchase/motorCatalog'
import { isBundleCheckError } from '../rules/bundleCheck'
import { showPopupErrorBundleItemCheck, showPopupErrorBundleItemCheckDefault } from './bundles'
import type { VerifyBundleHandle } from './VerifyBundleListener'

interface Steps {
  /** Places the order. The bonuses that go with it are `motorCatalog.bundleIds` by then. */
  goOn: () => void
  /** The person would rather not order without the bonuses. */
  onCancel?: () => void
}

/**
 * Asks whether an order's bonuses are still there before it goes on. A motorcycle without any has no listener, and goes
 * on at once.
 */
export async function orderWithBundleCheck(listener: RefObject<VerifyBundleHandle | null>, { goOn, onCancel }: Steps) {
  const { current } = listener
  if (!current?.verifyBundle()) {
    // Those of an earlier motorcycle don't belong to this order.
    await setMotorCatalog({ bundleIds: undefined })
    return goOn()
  }
  try {
    await setMotorCatalog({ bundleIds: await blocking(current.verifyStock)() })
  } catch (error) {
    if (!isBundleCheckError(error)) return showPopupErrorBundleItemCheckDefault(goOn, onCancel)
    const { title, message, bundleIds } = error
    const goOnAnyway = () => void setMotorCatalog({ bundleIds }).then(goOn)
    return showPopupErrorBundleItemCheck(title, message, goOnAnyway, onCancel)
  }
  goOn()
}
