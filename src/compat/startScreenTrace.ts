/** Does nothing: `startTrace` measures screens by their names. */
export function startScreenTrace(_name?: string): void {}
