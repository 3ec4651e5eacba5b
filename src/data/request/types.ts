import type { LoadingOptions } from '@/data/atoms'
import type { Reason, Reply } from '@/data/records/reply'

/** What a caller may say about one request. */
export interface RequestOptions {
  /** Names the request's entry in the `fetch` slice. Without `saveToredux` or `cache` it says nothing: leave it out. */
  requestName?: string
  /** Record start, success and failure in the `fetch` slice. */
  saveToredux?: boolean
  /** A sign that it is on its way. What nobody may touch meanwhile is wrapped in `blocking` instead. */
  showLoading?: boolean
  loadingType?: LoadingOptions['type']
  loadingTitle?: string
  loadingContent?: string
  /** Show the error modal when the request fails. */
  showAlertWhenError?: boolean
  /** Answer from the `fetch` slice while the stored answer to the same question is fresh. */
  cache?: boolean
  /** Seconds; 72000 when absent or 0. */
  maxAge?: number
  /** Extra headers; they replace the common ones of the same name. */
  header?: Record<string, string | number | null | undefined>
  /** Milliseconds; when absent, `data/blocking.ts` decides. */
  timeout?: number
  /** An expired session doesn't end the session. */
  forceLogoutDisabled?: boolean
  /** POST only: send the token of a password that was just confirmed, when one is held. */
  tempToken?: boolean
  /** Secure requests: false asks for a fresh key instead of using one that is at most 20 seconds old. */
  local?: boolean
  /** Follows the path when no suffix is given. */
  newPath?: string
  /** Tells two requests with the same body apart, where the second one isn't a repetition of the first. */
  occasion?: unknown
  /** The page that shows what it does: whoever gets no answer is sent there. */
  seenIn?: string
  /** What a no of the backend's means that names no reason. */
  no?: Reason
  /** It leaves nothing behind at the backend: an empty record tells of nothing. To a change it says yes. */
  onlyAsks?: boolean
  /** Accepted for older callers, never called. */
  alertAction?: unknown
}

/** A request that is ready to go. */
export interface HttpRequest extends RequestOptions {
  url: string
  fetchOptions: { method: string; headers?: Record<string, string>; body?: string | FormData }
  /** The endpoint's path; together with `fake` the build's mock table answers. */
  path?: string
  fake?: boolean
}

/** Takes options, then the query parameters of a GET or the body of the others, then what follows the path. */
export type RequestFunction = (
  options?: RequestOptions | null,
  content?: unknown,
  suffix?: string | number | null,
) => Promise<Reply>
