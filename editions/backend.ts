const page = typeof location === 'undefined' ? undefined : location
const isDevelopment = typeof __DEV__ !== 'undefined' && __DEV__

/** A developer's page may name another demo backend: journeys run beside each other that way. */
const named = isDevelopment && page ? new URLSearchParams(page.search).get('backend') : null
const set = process.env.EXPO_PUBLIC_API_URL === 'same-origin' ? page?.origin : process.env.EXPO_PUBLIC_API_URL

/** Base address of the backend, without a slash at its end. */
export const API_URL = (named || set || 'http://localhost:4100').replace(/\/+$/, '')
