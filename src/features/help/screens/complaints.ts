export { ComplaintForm } from './ComplaintForm'
export { ComplaintLanding } from './ComplaintLanding'
export { ComplaintSucccess } from './ComplaintSucccess'
