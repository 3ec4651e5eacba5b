/** What is said of the same record again takes the place of what said it before. */
export const noticeId = (...said: unknown[]) => JSON.stringify(said)
