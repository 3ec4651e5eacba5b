/** Whether a keyword occurs in a text, as it was typed and in any letter case; without `substring` as a whole word. */
export function searchKeyword(text?: string | null, keyword?: string | null, substring = true): boolean {
  if (!text || !keyword) return false
  const literal = keyword.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
  return new RegExp(substring ? literal : `(?<![\\p{L}\\p{N}])${literal}(?![\\p{L}\\p{N}])`, 'iu').test(text)
}
