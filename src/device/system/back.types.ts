/** Answers true when it has dealt with the press; then nobody older is asked. */
export type BackHandler = () => unknown
