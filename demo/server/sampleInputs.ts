/** A value to type or scan while trying the app. */
interface SampleInput {
  value: string
  about: string
  /** Text of a QR code that the demo page shows for the value. */
  code?: string
}

const groups = new Map<string, () => SampleInput[]>()

/** Adds a list to the demo page: `addSampleInputs('Motorcycles to register', () => [...])`. */
export const addSampleInputs = (title: string, list: () => SampleInput[]) => groups.set(title, list)

export const allSampleInputs = () => [...groups].map(([title, list]) => ({ title, list: list() }))
