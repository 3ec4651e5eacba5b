// Reading the settings file that older versions of the app left in their data directory.

/** The app's data directory: the one that holds its documents. */
export function getAppStorePath(documentsPath: string): string {
  return documentsPath.replace(/\/+$/, '').replace(/\/[^/]+$/, '')
}

/** The entry of a directory listing whose name holds the given one. */
export function getPathDirByMatchName<Entry extends { name: string }>(entries: Entry[], name: string) {
  return entries.find((entry) => entry.name.toLowerCase().includes(name.toLowerCase()))
}

const ENTITIES: Record<string, string> = { lt: '<', gt: '>', quot: '"', apos: "'", amp: '&' }
const plain = (text: string) => text.replace(/&(lt|gt|quot|apos|amp);/g, (_, name: string) => ENTITIES[name] ?? '')

/** The values of a settings file by their names. */
export function xlmStringToJson(xml: string): Record<string, string | number | boolean> {
  const values = new Map<string, string | number | boolean>()
  for (const [, type, name = '', value = ''] of xml.matchAll(
    /<(int|long|float|boolean) name="([^"]*)" value="([^"]*)"/g,
  ))
    values.set(plain(name), type === 'boolean' ? value === 'true' : Number(value))
  for (const [, name = '', value = ''] of xml.matchAll(/<string name="([^"]*)">([^<]*)</g))
    values.set(plain(name), plain(value))
  return Object.fromEntries(values)
}
