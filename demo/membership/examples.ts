import { addExamples } from '../server/exampleHelpers'
import { state } from '../server/state'

addExamples({
  orvelPayLink: () => [{}, 'sari'],
  orvelpayQrisCallback: () => ({ transactionId: state.payments[0]?.id }),
  orvelpayQrisUpdatePaymentStatus: () => ({
    status: 'SUCCESS',
    transactionNumber: state.payments.find(({ amount }) => amount === 28_000)?.number,
  }),
})
