import { detailHandlers } from './visitDetail'
import { paymentHandlers } from './visitPayment'
import { ratingHandlers } from './visitRating'

export const visitHandlers = { ...detailHandlers, ...paymentHandlers, ...ratingHandlers }
