import type { EndpointName } from '@/data/endpoints'
import type { PersonName } from '../world/people'
import { allSampleInputs } from './sampleInputs'
import { reset, state } from './state'
import { sendRequest, tokenOf } from './testing'

/** Sender of a request: a seeded person by name, or any token; none for a request without a sign-in. */
export type Sender = PersonName | { token?: string }

export type RequestWithSender = [body: object, sender: Sender]

/** An example request: the body that Budi sends, or `[body, sender]`. A function if something must be prepared. */
export type Example = object | (() => object | Promise<object>)

export const tokenOfSender = (sender: Sender = 'budi') => (typeof sender === 'string' ? tokenOf(sender) : sender.token)

export const requestData = async (name: EndpointName, body: object = {}, sender?: Sender) =>
  (await sendRequest(name, body, { token: tokenOfSender(sender) })).data

export const BUDIS_NUMBER = '081200000001'
export const BUDIS_ENGINE = 'AR16E1000101'
export const SIGNED_OUT = {}
export const bookingNumber = () => state.bookings.find(({ id }) => id === 6001)?.number

export const sampleInput = (list: string, about?: string) =>
  allSampleInputs()
    .find(({ title }) => title.startsWith(list))
    ?.list.find((input) => input.about === about)?.value

export const uploadPhoto = (name = 'photo') => {
  state.uploads.set(name, { type: 'image/jpeg', bytes: new Uint8Array(1) })
  return `http://demo.test/uploads/${name}`
}

export const SHARPER_PHOTO = 'http://demo.test/uploads/sharper'

export const pictureFile = () => ({
  file: new File([new Uint8Array([1, 2])], 'a.jpg', { type: 'image/jpeg' }) as unknown as string,
})

export const inScenario = (scenario: string, body: () => object) => () => {
  reset(scenario)
  return body()
}

export const EXAMPLES: Partial<Record<EndpointName, Example>> = {}

/** Adds a feature's examples: one valid request for each of its operations that changes something. */
export const addExamples = (featureExamples: typeof EXAMPLES) => Object.assign(EXAMPLES, featureExamples)
