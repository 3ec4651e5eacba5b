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
