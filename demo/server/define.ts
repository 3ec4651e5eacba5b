import type { Endpoint, EndpointAnswer, Whole, With } from '@/data/endpoints/define'
import type { Reason } from '@/data/records/reply'
import type { Person, Session } from '../world/people'

/** What the app sent can be anything: every field of a typed body may be missing. */
type Sent<Body> = Body extends object ? Partial<Body> : Record<string, unknown>

export interface Call<Body = unknown> {
  /** The signed-in person. Operations that must work without one are wrapped in `open`. */
  user: Person
  session: Session
  /** The body of a POST, PATCH or DELETE (already out of its envelope), or the fields of an upload. */
  body: Sent<Body>
  /** The phone that asks. Only secure requests tell. */
  phone?: string
  /** The query parameters, as text. */
  query: { [Key in keyof Sent<Body>]?: string } & Record<string, string | undefined>
  /** What follows the operation's name in the path, decoded: "/7/12" gives ["7", "12"]. */
  suffix: string[]
  headers: Headers
}

/** A call that may come from nobody, or from somebody whose account still has to be verified. */
export type OpenCall<Body = unknown> = Omit<Call<Body>, 'user' | 'session'> & { user?: Person; session?: Session }

/** Where an answer has more than its `data`, it is a `reply`; where it has none, nothing has to be returned. */
type Told<Answer> =
  | Reply<Whole<Answer>>
  // biome-ignore lint/suspicious/noConfusingVoidType: what a function without a `return` gives
  | ([Answer] extends [null] ? void : never)
  | ([Answer] extends [With<infer Data, infer More>] ? (Record<never, never> extends More ? Data : never) : Answer)

/** What an answer was, once it is there. */
type First<Result> =
  Awaited<Result> extends infer Done ? (Done extends Reply<infer Fields> ? Fields : { data: Done }) : never

/** A first try whose answer got lost. */
export interface Earlier {
  // biome-ignore lint/suspicious/noExplicitAny: each operation knows its own answer
  answer: any
  /** The second try says nothing else. */
  isSame: boolean
}

type Handler<Body, Result> = (call: Call<Body>) => Result

interface OpenHandler<Body, Result> {
  open: (call: OpenCall<Body>, earlier?: Earlier) => Result
  /** It takes over corrections, as `revising` ones do. */
  revises?: true
}

interface RevisingHandler<Body, Result> {
  revise: (call: Call<Body>, earlier?: Earlier) => Result
}

export type Operation<Body = never, Result = unknown> =
  Handler<Body, Result> | OpenHandler<Body, Result> | RevisingHandler<Body, Result>

type Operations<Endpoints> = {
  [Name in keyof Endpoints]?: Endpoints[Name] extends Endpoint<infer Answer, infer Body>
    ? Operation<Body, Told<Answer> | Promise<Told<Answer>>>
    : never
}

type Returned<Given> = Given extends
  | ((...call: never) => infer Result)
  | { open: (...call: never) => infer Result }
  | { revise: (...call: never) => infer Result }
  ? First<Result> extends { data: infer Data }
    ? Data
    : never
  : never
type Keys<Data> = Data extends readonly (infer Item)[] ? Keys<Item> : Data extends object ? keyof Data : never

type Strange<Data, Asked> = Exclude<Keys<Data>, Keys<Asked>>
/** No operation and no field of an answer may have a name that its endpoint line doesn't know: most are misspelt. */
type Known<Given, Endpoints> = {
  [Name in keyof Given]: Name extends keyof Endpoints
    ? [Strange<Returned<Given[Name]>, EndpointAnswer<Endpoints[Name]>>] extends [never]
      ? unknown
      : Record<Strange<Returned<Given[Name]>, EndpointAnswer<Endpoints[Name]>>, 'unknown'>
    : never
}

/**
 * Some operations of a feature, typed by its endpoint lines: `handlers<typeof voucherEndpoints>()({ ... })`. What is
 * returned travels as `{status: 1, data}`. The empty brackets let the compiler see which operations are there.
 */
export const handlers =
  <Endpoints>() =>
  <Given extends Operations<Endpoints>>(
    operations: Given & Known<Given, Endpoints>,
  ): Pick<Required<Operations<Endpoints>>, keyof Given & keyof Endpoints> =>
    operations as Given & Required<Operations<Endpoints>>

/** Marks an operation that works without a signed-in person. */
export const open = <Body, Result>(handler: (call: OpenCall<Body>) => Result): OpenHandler<Body, Result> => ({
  open: handler,
})

/**
 * Marks an operation that tells, at a second try, how it stands by now with what the first has made, and takes over what was
 * corrected. The others answer the same once more.
 */
export const revising = <Body, Result>(
  handler: (call: Call<Body>, earlier?: Earlier) => Result,
): RevisingHandler<Body, Result> => ({ revise: handler })

/** As `open`, for what takes over corrections. */
export const openRevising = <Body, Result>(
  handler: (call: OpenCall<Body>, earlier?: Earlier) => Result,
): OpenHandler<Body, Result> => ({ open: handler, revises: true })

/** Whether it takes over what was corrected before a second try. */
export const doesRevise = (operation: object) => 'revise' in operation || 'revises' in operation

/** An answer with further top-level fields (`meta`, `deals` ...), or with a `msg`. */
export class Reply<Fields = unknown> {
  constructor(readonly fields: Fields) {}
}

/** An answer as it travels. */
export const envelopeOf = (answer: unknown) =>
  answer instanceof Reply ? answer.fields : { status: 1, msg: 'Success', data: answer ?? null }

/** A flag stays the 0 or 1 that it is. */
type Value = string | number | boolean | object | null | undefined

export const reply = <Each extends Value, Fields extends Record<string, Each>>(fields: Fields) =>
  new Reply({ status: 1, ...fields })

/** An answer outside the envelope, as the outside map service gives it: its `status` is a word. */
export const bare = <Fields extends { status: string }>(fields: Fields) =>
  new Reply({ data: undefined, ...fields } as Omit<Fields, 'status'> & { data: undefined })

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

/** A refusal for another reason than the one that the operation's line gives. */
export const refuseFor = (
  errorType: Reason,
  message: string,
  { title, data }: { title?: string; data?: object } = {},
) => refuse(message, { title, data: { ...data, errorType } })

/**
 * For what is possible in some states only: `reasons` tells of each one why not, or null where it is. One sentence for all
 * others would be true of one of them.
 */
export function allowIn<State extends number | string>(state: State, reasons: Record<State, string | null>) {
  const reason = reasons[state]
  if (reason) throw refuse(reason)
}
