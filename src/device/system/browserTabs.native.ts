/** On a phone the app runs once. */
export const restartWhenStale = (_isStale: () => boolean): void => {}
