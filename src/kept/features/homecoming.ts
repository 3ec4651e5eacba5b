import { useMutation } from '@tanstack/react-query'
import { mbbvService } from '@/features/homecoming/api/mbbvService'

export const useMBBVOcrStnkMutation = () => useMutation({ mutationFn: mbbvService.getOcrStnk })
