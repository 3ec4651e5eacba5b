/** The phone draws and asks beside the code. */
export const nextTask = () => Promise.resolve()
