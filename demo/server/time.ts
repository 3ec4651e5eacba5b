const steps: (() => void)[] = []

/** What others do while the app only watches: a workshop goes on with its work, a service desk decides. */
export const meanwhile = (step: () => void) => void steps.push(step)

export function letTimePass() {
  for (const step of steps) step()
}
