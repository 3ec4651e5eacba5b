import { type EndpointBody, type EndpointName, type EndpointReply, type Endpoints, endpoints } from '@/data/endpoints'
import { type Endpoint, pathOf, type Verb } from '@/data/endpoints/define'
import { sendOnce } from '@/data/request/once'
import type { RequestFunction, RequestOptions } from '@/data/request/types'
import { fileUpload, get, googleRequest, post, secure } from '@/data/request/verbs'

const VERBS: Record<Verb, (path: string) => RequestFunction> = {
  get,
  post,
  upload: fileUpload,
  secure,
  google: googleRequest,
}

/** Every field that an operation needs is named. Its value may still be on its way: then nobody asks yet. */
type Named<Body> = { [Field in keyof Body]: Body[Field] | undefined }

/** What an operation is asked with: the query parameters of a GET, or a body. */
export type Content<Name extends EndpointName> = Named<EndpointBody<Endpoints[Name]>>

/** The whole answer of an operation. */
export type Answer<Name extends EndpointName> = EndpointReply<Endpoints[Name]>

type Sent<Body> = Named<Body> | FormData

/**
 * Options, then the query parameters or the body (an upload takes its form data), then what follows the path: an id, or
 * a text that begins with "/" or "?".
 */
type Call<Body> =
  Record<never, never> extends Body
    ? [options?: RequestOptions | null, content?: Sent<Body> | null, suffix?: string | number | null]
    : [options: RequestOptions | null | undefined, content: Sent<Body>, suffix?: string | number | null]

type Operation<E> = (...call: Call<EndpointBody<E>>) => Promise<EndpointReply<E>>

type Fetch = { [Name in EndpointName]: Operation<Endpoints[Name]> }

function requestOf(name: EndpointName): RequestFunction {
  const endpoint: Endpoint = endpoints[name]
  const { no, sets, changes, adds } = endpoint
  const ask = VERBS[endpoint.verb](pathOf(name, endpoint))
  const onlyAsks = !(sets || changes || adds)
  const send: RequestFunction = (options, ...rest) => ask({ ...options, no, onlyAsks }, ...rest)
  return changes || adds ? sendOnce(name, send) : send
}

/** Every operation of the backend, by its name. */
export const FETCH = Object.fromEntries(
  (Object.keys(endpoints) as EndpointName[]).map((name) => [name, requestOf(name)]),
) as Fetch
