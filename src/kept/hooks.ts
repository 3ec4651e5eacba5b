import { useMutation } from '@tanstack/react-query'
import { useDispatch } from 'react-redux'
import { transactionService } from '@/data/queries/transactions'
import type { dispatch } from '@/data/store'

export const useAppDispatch = () => useDispatch<typeof dispatch>()

export const useCheckTransaction = () => useMutation({ mutationFn: transactionService.checkTransaction })
