/** For work that may be asked for again before it is done, by a second tap for instance: that changes nothing. */
export function oneAtATime() {
  let isBusy = false
  return async <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
    if (isBusy) return undefined
    isBusy = true
    try {
      return await work()
    } finally {
      isBusy = false
    }
  }
}
