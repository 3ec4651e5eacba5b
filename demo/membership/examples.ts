import { addExamples, BUDIS_NUMBER, requestData } from '../server/exampleHelpers'
import { state } from '../server/state'
import { codeFor } from '../server/testing'
import { DEMO_PIN } from '../world/people'

addExamples({
  createUserPin: () => [{ pin: '135790', confirm_pin: '135790' }, 'sari'],
  createNewUserPin: async () => {
    await requestData('requestResetUserPinOtp')
    await requestData('validateResetUserPinOtp', { code: codeFor(BUDIS_NUMBER) })
    return { pin: '135790', confirm_pin: '135790' }
  },
  requestResetUserPinOtp: {},
  validateResetUserPinOtp: async () => {
    await requestData('requestResetUserPinOtp')
    return { code: codeFor(BUDIS_NUMBER) }
  },
  submitUserPin: { pin: DEMO_PIN },
  orvelpayQrisCallback: () => ({ transactionId: state.payments[0]?.id }),
  orvelpayQrisUpdatePaymentStatus: () => ({
    status: 'SUCCESS',
    transactionNumber: state.payments.find(({ amount }) => amount === 28_000)?.number,
  }),
})
