/*
 * The navigator goes through all its screens whenever it draws. Of the hundreds that there are it is therefore told
 * only those that have been opened since the app's start.
 */
let names: readonly string[] = ['BlankPage', 'NotificationGateway']
const listeners = new Set<() => void>()

export const openedScreens = {
  read: () => names,
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  add(opened: string[]) {
    const fresh = new Set(opened.filter((name) => !names.includes(name)))
    if (!fresh.size) return
    names = [...names, ...fresh]
    for (const listener of listeners) listener()
  },
}
