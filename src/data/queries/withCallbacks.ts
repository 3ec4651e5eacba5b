import type { Failure } from '@/data/records/reply'

export interface Callbacks<Value> {
  onSuccess?: (value: Value) => void
  onError?: (failure: Failure) => void
}

/** Reports the outcome of a request to the callbacks, each time the request is sent. */
export async function withCallbacks<Value, Reported = Value>(
  pending: Promise<Value>,
  { onSuccess, onError }: Callbacks<Reported> = {},
  pick = (value: Value) => value as unknown as Reported,
): Promise<Value> {
  try {
    const value = await pending
    onSuccess?.(pick(value))
    return value
  } catch (failure) {
    onError?.(failure as Failure)
    throw failure
  }
}
