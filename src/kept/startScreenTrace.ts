/** Screens are measured by name with `startTrace`; this one starts nothing. */
export function startScreenTrace(_name?: string): void {}
