import { addExamples, requestData } from '../server/exampleHelpers'

const PLACE = { reference_id: 1, regional_id: 1, motorcycle_id: 2002 }

addExamples({
  contractSvcPayment: async () => {
    const [contract_service] = await requestData('contractSvcList', PLACE)
    return { ...PLACE, payment_method: 'orvelpay', contract_service }
  },
})
