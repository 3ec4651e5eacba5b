/** The address that the page was opened with: by the time of the first home page, its query has been taken away. */
const opened = typeof document === 'undefined' ? undefined : performance.getEntriesByType?.('navigation')[0]?.name
const isDevelopment = typeof __DEV__ !== 'undefined' && __DEV__
const isTestBuild = process.env.EXPO_PUBLIC_API_URL === 'same-origin'

/** Developers and journeys may ask for the other home page: ?home=classic */
const asked = opened && (isDevelopment || isTestBuild) ? new URL(opened).searchParams.get('home') : null

/** This build has the older home page. */
export const HAS_CLASSIC_HOME = (asked || process.env.EXPO_PUBLIC_HOME) === 'classic'
