/**
 * For answers that may come late, or one after the next: each call begins a new question, and gives the test whether it is
 * still the newest.
 */
export function newest() {
  let last = 0
  return () => {
    const turn = ++last
    return () => turn === last
  }
}
