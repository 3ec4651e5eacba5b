import { useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'

/** Every value of the session bag, and the operations that change it. */
export const useUserFlow = () => ({ ...useAppSelector(({ userFlow }) => userFlow), action: userAction })
