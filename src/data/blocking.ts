import { loadingAction } from '@/data/store/actions'

/** Nobody presses anything while this work is going on. */
export const blocking =
  <Input extends unknown[], Result>(work: (...input: Input) => Promise<Result>) =>
  async (...input: Input): Promise<Result> => {
    loadingAction.show()
    try {
      return await work(...input)
    } finally {
      loadingAction.hide()
    }
  }

/** For questions that hold people where they are: after so long a second try is worth more than waiting on. */
export const IMPATIENT = { timeout: 20_000 } as const

/** As long as anybody waits for what can do without an answer. */
export const patience = () => new Promise<undefined>((resolve) => setTimeout(resolve, 5000))

/** As `blocking`, for what a page only wants to know: a slow answer keeps nobody on it for long. */
export const blockingAtFirst =
  <Input extends unknown[], Result>(work: (...input: Input) => Promise<Result>) =>
  (...input: Input): Promise<Result> => {
    const result = work(...input)
    blocking(() => Promise.race([result, patience()]))().catch(() => {})
    return result
  }
