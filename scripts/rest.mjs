/** The old names of `pageIdle.mjs`, for tools outside this repository. */
export { loadSignedIn, trackActivity as watchRest } from './pageIdle.mjs'
