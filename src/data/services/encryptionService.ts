import type { Sealed } from '@/data/records/account'
import type { Reply, RequestOptions } from '@/data/request'
import { getFreshEncConfig, openReply } from '@/data/request/secure'

type Operation<Body, Answer> = (options: RequestOptions, body: Body) => Promise<Answer>
type Opened<Answer> =
  Answer extends Reply<infer Data> ? Reply<Data extends Sealed<infer Content> ? Content : Data> : never

/**
 * A request whose payload travels in the encrypted envelope, under a key of its own. With `opens` the sealed `data` of
 * the answer arrives opened, else as the backend sent it.
 */
function createSecureRequest<Body, Answer>(
  operation: Operation<Body, Answer>,
  requestName: string,
  opens: true,
  options?: RequestOptions,
): (payload: Body) => Promise<Opened<Answer>>
function createSecureRequest<Body, Answer>(
  operation: Operation<Body, Answer>,
  requestName: string,
  opens?: false,
  options?: RequestOptions,
): (payload: Body) => Promise<Answer>
function createSecureRequest(
  operation: Operation<unknown, Reply>,
  requestName: string,
  opens = false,
  options: RequestOptions = {},
) {
  return async (payload: unknown) => {
    const reply = await operation({ ...options, requestName, local: false }, payload)
    return opens ? openReply(reply) : reply
  }
}

export const encryptionService = { getConfig: getFreshEncConfig, createSecureRequest }
