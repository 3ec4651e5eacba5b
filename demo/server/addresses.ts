/** Answers carry full addresses, but only the request knows under which name the phone reaches this backend. */
const HERE = 'demo-backend://'

/** An address on this backend, to put into any answer: `ownAddress('/web/terms')`. */
export const ownAddress = (path: string) => HERE + path.replace(/^\//, '')

/** A picture of `demo/pictures`, by its name: `picture('motor-sora-red')`. WebP, as Android's image view knows no SVG. */
export const picture = (name: string) => ownAddress(`/pictures/${name.replace(/\.\w+$/, '')}.webp`)

/** Puts the real origin into a finished answer. */
export const withOrigin = (text: string, origin: string) => text.replaceAll(HERE, `${origin}/`)

/** Where the asking app runs, as its browser tells; a phone doesn't. */
export function appAddress(headers: Headers): string | undefined {
  const told = headers.get('origin') ?? headers.get('referer') ?? ''
  return /^https?:\/\/[^/]+/.exec(told)?.[0]
}

/** Where the app runs in the browser, while none has told: shared links lead there, and the demo page opens it. */
export const APP_URL = (process.env.APP_URL || 'http://localhost:8081').replace(/\/+$/, '')
