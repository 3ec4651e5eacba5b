import { getTokenFromRedux } from '@/data/request/token'
import { useAppSelector } from '@/data/store'

/** Whether somebody is signed in, and by which token. */
export function useAuthRedux(): { isLogin: boolean; token: string | null } {
  const token = useAppSelector(getTokenFromRedux)
  return { isLogin: Boolean(token), token }
}
