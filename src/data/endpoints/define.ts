/** How a request travels. `secure` is a POST whose body goes inside the encrypted envelope. */
export type Verb = 'get' | 'post' | 'patch' | 'delete' | 'upload' | 'secure' | 'google'

export interface Endpoint<Answer = unknown, Body = unknown> {
  verb: Verb
  /** Without it the path is `/api/` and the operation's name. */
  path?: string
  /** Type carriers only; they never hold a value. */
  answer?: Answer
  body?: Body
}

export type EndpointAnswer<E> = E extends Endpoint<infer Answer, unknown> ? Answer : never
export type EndpointBody<E> = E extends Endpoint<unknown, infer Body> ? Body : never

interface Extra {
  path?: string
}

const verb =
  (name: Verb) =>
  // biome-ignore lint/suspicious/noExplicitAny: an operation that nobody has typed yet must stay callable
  <Answer = any, Body = any>(extra: Extra = {}): Endpoint<Answer, Body> => ({ verb: name, ...extra })

export const get = verb('get')
export const post = verb('post')
export const patch = verb('patch')
export const del = verb('delete')
export const upload = verb('upload')
export const secure = verb('secure')
export const google = verb('google')

export const pathOf = (name: string, endpoint: Endpoint): string => endpoint.path ?? `/api/${name}`
