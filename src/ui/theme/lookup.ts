/** Adds `val(name)`, which finds an entry by a name that is only known at run time. */
export function withLookup<T extends Record<string, unknown>>(entries: T) {
  return {
    ...entries,
    val: (name: string): T[keyof T] | undefined =>
      Object.hasOwn(entries, name) ? entries[name as keyof T] : undefined,
  }
}
