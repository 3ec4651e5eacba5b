/** The backend's answer. `status` 1 or more is success; without a `status` it counts as success too. */
// biome-ignore lint/suspicious/noExplicitAny: some code hands on answers of any operation
export interface Reply<Data = any> {
  status?: number
  title?: string
  msg?: string
  message?: string | string[]
  data: Data
  /** When it arrived, in milliseconds since the epoch. */
  lastUpdate?: number
}
export type ResponseEnvelope<Data = unknown> = Reply<Data>

/**
 * What every failed request rejects with: the backend's own fields where it answered, and always a `message` to show.
 * `status` -1 is an expired session; `type` tells the failures that the app itself makes.
 */
export interface Failure {
  status?: number
  type?: string
  message?: string | string[]
  msg?: string
  title?: string
  iconName?: string
  buttonText?: string
  // biome-ignore lint/suspicious/noExplicitAny: a refusal's details belong to the operation
  data?: any
  // biome-ignore lint/suspicious/noExplicitAny: as above (`errors`, `error` ...)
  [field: string]: any
}

/** The error that services and hooks throw and `defaultError` shows. */
export interface CommonError {
  type?: string
  title?: string
  message?: string
  // biome-ignore lint/suspicious/noExplicitAny: a refusal's details belong to the operation
  data?: any
  /** What the error was made from. */
  raw?: unknown
}
