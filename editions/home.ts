const page = typeof location === 'undefined' ? undefined : location
const isDevelopment = typeof __DEV__ !== 'undefined' && __DEV__
const isTestBuild = process.env.EXPO_PUBLIC_API_URL === 'same-origin'

/** Developers and journeys may ask for the other home page: ?home=classic */
const asked = page && (isDevelopment || isTestBuild) ? new URLSearchParams(page.search).get('home') : null

/** This build has the older home page. */
export const HAS_CLASSIC_HOME = (asked || process.env.EXPO_PUBLIC_HOME) === 'classic'
