/** Returns a notification id for a record. A new notification about the same record replaces the old one. */
export const notificationIdFor = (...content: unknown[]) => JSON.stringify(content)
