import { type Ref, useEffect, useImperativeHandle } from 'react'
import { setMotorCatalog } from '@/data/purchase/motorCatalog'
import { useVerifyBundleItemMutation } from '../api/catalogue'
import { checkBundle } from '../rules/bundleCheck'
import { type BundleProps, useBundleItems } from './useBundleItems'

type Id = number | string

export interface VerifyBundleHandle {
  /** Whether there is anything to check. */
  verifyBundle: () => boolean
  /** Gives the ids of all bonuses; fails with a `BundleCheckError` when some are gone. */
  verifyStock: () => Promise<Id[]>
  mutation: ReturnType<typeof useVerifyBundleItemMutation>
}

/** Knows the bonuses of an order, and asks right before it is sent whether they are still there. Draws nothing. */
export function VerifyBundleListener({ ref, ...props }: BundleProps & { ref?: Ref<VerifyBundleHandle> }) {
  const { items } = useBundleItems(props)
  const mutation = useVerifyBundleItemMutation()
  // What was checked for an earlier motorcycle must not go out with this one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another motorcycle, another check
  useEffect(() => void setMotorCatalog({ bundleIds: undefined }), [props.motorId])

  const ids = items.map(({ id }) => id)
  const verifyStock = async () => {
    const { data } = await mutation.mutateAsync({ ids })
    const problem = checkBundle(items, data)
    if (problem) throw problem
    return ids
  }
  useImperativeHandle(ref, () => ({ verifyBundle: () => ids.length > 0, verifyStock, mutation }))
  return null
}
