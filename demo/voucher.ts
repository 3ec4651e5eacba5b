import type { voucherEndpoints } from '@/data/endpoints/voucher'
import { handlers } from './define'

export const voucherHandlers = handlers<typeof voucherEndpoints>({})
