import { patience } from '@/data/blocking'

type Look = () => Promise<unknown>
const waiting = new Set<Look>()

/** For a page that waits for something: `look` runs with every message. Returns the way to stop. */
export function onNews(look: Look): () => void {
  waiting.add(look)
  return () => void waiting.delete(look)
}

/** The open pages look first what a message means for them. The page that it opens comes after, on top of theirs. */
export async function tellOpenPages(): Promise<void> {
  if (waiting.size) await Promise.race([Promise.allSettled([...waiting].map((look) => look())), patience()])
}
