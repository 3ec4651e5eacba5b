export {
  RatingActionContainer as BookingPaymentSuccess,
  RatingActionContainer as BookingPaymentSuccessAndRating,
  RatingActionContainer as RatingAction,
} from './RatingActionContainer'
export { RatingLanding } from './RatingLanding'
export { RatingSuccess, RatingSuccess as RatingAddPoint } from './RatingSuccess'
export { RatingSurvey } from './RatingSurvey'
