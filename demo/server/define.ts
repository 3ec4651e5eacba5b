import type { Endpoint, EndpointAnswer, EndpointBody } from '@/data/endpoints/define'
import type { ResponseEnvelope } from '@/data/records/reply'
import type { Person, Session } from '../world/people'
import type { State } from './state'

/** What the app sent can be anything: every field of a typed body may be missing. */
type Sent<Body> = Body extends object ? Partial<Body> : Record<string, unknown>

export interface Asking {
  /** The signed-in person. Operations that must work without one are wrapped in `open`. */
  user: Person
}

export interface Call<Body = unknown> extends Asking {
  session: Session
  /** The body of a POST, PATCH or DELETE (already out of its envelope), or the fields of an upload. */
  body: Sent<Body>
  /** The phone that asks. Only secure requests tell. */
  phone?: string
  /** The query parameters, as text. */
  query: { [Key in keyof Sent<Body>]?: string } & Record<string, string | undefined>
  /** What follows the operation's name in the path, decoded: "/7/12" gives ["7", "12"]. */
  suffix: string[]
  state: State
  headers: Headers
}

/** A call that may come from nobody, or from somebody whose account still has to be verified. */
export type OpenCall<Body = unknown> = Omit<Call<Body>, 'user' | 'session'> & { user?: Person; session?: Session }

type Result<Answer> = Answer | Reply | Promise<Answer | Reply>
type Handler<Body, Answer> = (call: Call<Body>) => Result<Answer>

interface OpenHandler<Body, Answer> {
  open: (call: OpenCall<Body>, first?: unknown) => Result<Answer>
  /** It takes over corrections, as `revising` ones do. */
  revises?: true
}

interface RevisingHandler<Body, Answer> {
  revise: (call: Call<Body>, earlier?: never) => Result<Answer>
  /** What the first try has made, as long as it stands. */
  find?: (call: Call<Body>, first: unknown) => unknown
}

export type Operation<Body = never, Answer = unknown> =
  Handler<Body, Answer> | OpenHandler<Body, Answer> | RevisingHandler<Body, Answer>

type Operations<Endpoints> = {
  [Name in keyof Endpoints]?: Endpoints[Name] extends Endpoint
    ? Operation<EndpointBody<Endpoints[Name]>, EndpointAnswer<Endpoints[Name]>>
    : never
}

/**
 * Some operations of a feature, typed by its endpoint lines: `handlers<typeof voucherEndpoints>()({ ... })`. What is
 * returned travels as `{status: 1, data}`. The empty brackets let the compiler see which operations are there.
 */
export const handlers =
  <Endpoints>() =>
  <Given extends Operations<Endpoints>>(
    operations: Given & Record<Exclude<keyof Given, keyof Endpoints>, never>,
  ): Pick<Required<Operations<Endpoints>>, keyof Given & keyof Endpoints> =>
    operations as Given & Required<Operations<Endpoints>>

/** Marks an operation that works without a signed-in person. */
export const open = <Body, Answer>(handler: (call: OpenCall<Body>) => Result<Answer>): OpenHandler<Body, Answer> => ({
  open: handler,
})

/**
 * Marks an operation that takes over what somebody has corrected before a second try: `first` is what the first one was
 * answered. The others answer the same once more.
 */
export const revising = <Body, Answer>(
  handler: (call: Call<Body>, first?: unknown) => Result<Answer>,
): RevisingHandler<Body, Answer> => ({ revise: handler })

/**
 * As `revising`, for what can come to an end, by whoever cancels it or by itself. `find` looks for what the first try has
 * made, by its answer; where that no longer stands, a second try makes another one.
 */
export const making = <Body, Answer, Made>(
  find: (call: Call<NoInfer<Body>>, first: ResponseEnvelope<Answer>) => Made | undefined,
  handler: (call: Call<Body>, earlier?: Made) => Result<Answer>,
): RevisingHandler<Body, Answer> => ({
  revise: handler,
  find: (call, first) =>
    find(call, (first instanceof Reply ? first.fields : { data: first }) as ResponseEnvelope<Answer>),
})

/** As `open`, for what takes over corrections. */
export const openRevising = <Body, Answer>(
  handler: (call: OpenCall<Body>, first?: unknown) => Result<Answer>,
): OpenHandler<Body, Answer> => ({ open: handler, revises: true })

/** Whether it takes over what was corrected before a second try. */
export const doesRevise = (operation: object) => 'revise' in operation || 'revises' in operation

/** An answer with further top-level fields (`meta`, `deals` ...), or with a `msg`. */
export class Reply {
  constructor(readonly fields: Record<string, unknown>) {}
}

export const reply = (fields: Record<string, unknown>) => new Reply({ status: 1, ...fields })

/** An answer outside the envelope, as the outside map service gives it. */
export const bare = (fields: Record<string, unknown>) => new Reply(fields)

/** A refusal: the envelope's failure with the message that the app shows. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly fields: Record<string, unknown>,
  ) {
    super(message)
  }
}

export const refuse = (message: string, fields: Record<string, unknown> = {}) => new Refusal(message, fields)
