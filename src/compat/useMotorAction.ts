import type { Navigator } from '@/data/navigationHelpers'
import { useMotorNavigation } from '@/features/motor/openers'

/** The first argument is not read. */
export const useMotorAction = (_?: unknown, navigation?: Navigator) => useMotorNavigation(navigation)
