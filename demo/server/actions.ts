interface Action {
  /** What its button says. */
  label: string
  run: () => void
}

/** Something in the demo world that can be pushed on by hand. */
export interface Item {
  title: string
  about: string
  actions: Action[]
}

const groups = new Map<string, () => Item[]>()

/** Adds buttons to the demo page: `actions('Bookings', () => [{ title, about, actions: [{ label, run }] }])`. */
export const actions = (title: string, list: () => Item[]) => groups.set(title, list)

export const allActions = () =>
  [...groups].map(([title, list]) => ({
    title,
    list: list().map((item) => ({ ...item, actions: item.actions.map(({ label }) => label) })),
  }))

/** Presses a button, if it is still there. */
export function runAction(group: string, title: string, label: string): boolean {
  const item = groups
    .get(group)?.()
    .find((known) => known.title === title)
  const action = item?.actions.find((known) => known.label === label)
  action?.run()
  return Boolean(action)
}
