import { type EndpointAnswer, type EndpointBody, type EndpointName, type Endpoints, endpoints } from '@/data/endpoints'
import { type Endpoint, pathOf, type Verb } from '@/data/endpoints/define'
import type { Reply } from '@/data/records/reply'
import { isSecondTry, sendOnce } from '@/data/request/once'
import type { RequestOptions } from '@/data/request/types'
import { del, fileUpload, get, googleRequest, patch, post, type RequestFunction, secure } from '@/data/request/verbs'

export { FETCHCONFIG } from '@/data/request/config'

const VERBS: Record<Verb, (path: string) => RequestFunction> = {
  get,
  post,
  patch,
  delete: del,
  upload: fileUpload,
  secure,
  google: googleRequest,
}

/** A contract line names every field that an operation knows; hardly a call has use for all of them. */
export type Content<Name extends EndpointName> = Partial<EndpointBody<Endpoints[Name]>>

/**
 * Options, then the query parameters or the body (an upload takes its form data), then what follows the path: an id, or
 * a text that begins with "/" or "?".
 */
type Operation<E> = (
  options?: RequestOptions | null,
  content?: Partial<EndpointBody<E>> | FormData | null,
  suffix?: string | number | null,
) => Promise<Reply<EndpointAnswer<E>>>

type Fetch = { [Name in EndpointName]: Operation<Endpoints[Name]> }

function requestOf(name: string, endpoint: Endpoint): RequestFunction {
  const send = VERBS[endpoint.verb](pathOf(name, endpoint))
  return endpoint.changes ? sendOnce(name, endpoint, send) : send
}

/** Every operation of the backend, by its name. */
export const FETCH = Object.fromEntries(
  Object.entries<Endpoint>(endpoints).map(([name, endpoint]) => [name, requestOf(name, endpoint)]),
) as Fetch

/** Whether an earlier try of the same still waits for its answer. This one counts as the first then, at the first one's price. */
export const isTriedAgain = <Name extends EndpointName>(name: Name, content: Content<Name>) =>
  isSecondTry(name, endpoints[name], content)
