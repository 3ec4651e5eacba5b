import { FailedCard } from '@/ui/fallbacks/FailedCard'
import { Block } from './Block'

interface FailedBlockProps {
  titleFirstWord?: string
  title: string
  query: { error: unknown; refetch: () => unknown }
}

/** A titled part of the home page that could not be loaded: several may fail at once, so each keeps its name. */
export const FailedBlock = ({ titleFirstWord, title, query }: FailedBlockProps) => (
  <Block titleFirstWord={titleFirstWord} title={title}>
    <FailedCard error={query.error} onRetry={query.refetch} />
  </Block>
)
