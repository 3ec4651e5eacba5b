import type { Navigator } from '@/data/navigationHelpers'
import type { CdbMotorRecord, MotorRecord } from '@/data/records/motor'
import { useDealerMotorsQuery, useMotorQuery } from './api/motors'
import { useMotorCreationAPI } from './useMotorCreationAPI'

// One list for all renders: what depends on it must not run anew each time.
const NO_MOTORS: MotorRecord[] = []
const NO_RECORDS: CdbMotorRecord[] = []

/** The registered motorcycles. `isError`: there is nothing to show because the load failed. */
export function useMotorAPI() {
  const { data, refetch, isLoading, isFetching, error } = useMotorQuery()
  return {
    data: data?.data ?? NO_MOTORS,
    refetch,
    isLoading,
    isFirstLoad: isLoading,
    stateLoading: isFetching,
    isError: !data && !!error,
    error,
  }
}

/** What the dealers sold to this person and nobody has registered yet. */
export function useMotorCdbAPI() {
  const { data, refetch, isPending, isFetching, error } = useDealerMotorsQuery()
  return {
    data: data?.data ?? NO_RECORDS,
    refetch,
    isLoading: isPending || isFetching,
    isFirstLoad: isPending,
    isError: !data && !!error,
    error,
  }
}

/** All about the registered motorcycles. `isLoading` tells of adding and deleting; the list's own is `stateLoading`. */
export function useMotor(navigation?: Navigator) {
  const list = useMotorAPI()
  const creation = useMotorCreationAPI(navigation)
  return { ...list, ...creation.motorAction, ...creation }
}

/** The same over the dealers' records. */
export function useMotorCDB(navigation?: Navigator) {
  const list = useMotorCdbAPI()
  const creation = useMotorCreationAPI(navigation)
  return { ...list, ...creation.motorAction, ...creation, isLoading: list.isLoading || creation.isLoading }
}
