/** Base address of the backend, without a slash at its end. */
export const API_URL = (process.env.EXPO_PUBLIC_API_URL || 'http://localhost:4100').replace(/\/+$/, '')
