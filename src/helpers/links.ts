/** Editors paste addresses that went through other programs before. */
export function cleanLink(address: string): string {
  const clean = address.replace('about:///', '').replace(/\\?"/g, '')
  return clean.startsWith('https://') ? clean : clean.replace(/https:\/(?!\/)/, 'https://')
}
