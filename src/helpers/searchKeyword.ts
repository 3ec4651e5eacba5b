/** Whether a keyword occurs in a text, as it was typed and in any letter case; without `substring` as a whole word. */
export function searchKeyword(text?: string | null, keyword?: string | null, substring = true): boolean {
  if (!text || !keyword) return false
  const literal = keyword.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
  return new RegExp(substring ? literal : `(?:^|[^\\p{L}\\p{N}])${literal}(?![\\p{L}\\p{N}])`, 'iu').test(text)
}

/**
 * Those of a list that have what was typed in one of their texts, with or without its full stops: "kab bandung" finds
 * "Kab. Bandung". All of them while nothing is typed; keyboards put a blank behind each word.
 */
export function searched<Item>(
  items: readonly Item[],
  typed: string,
  textsOf: (item: Item) => (string | null | undefined)[],
): Item[] {
  const wanted = typed.trim()
  const isFound = (text?: string | null) =>
    searchKeyword(text, wanted) || searchKeyword(text?.replaceAll('.', ''), wanted)
  return wanted ? items.filter((item) => textsOf(item).some(isFound)) : [...items]
}
