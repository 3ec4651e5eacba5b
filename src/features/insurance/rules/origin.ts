const originOf = (address?: string) => /^https?:\/\/[^/?#]+/i.exec(address ?? '')?.[0].toLowerCase()

/** Whether a message comes from the site that the page belongs to. */
export const isSameOrigin = (from: string, address?: string) =>
  Boolean(originOf(address)) && originOf(from) === originOf(address)
