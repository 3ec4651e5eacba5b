import { ArticleCard, type ArticleCardProps } from '@/ui/cards/ArticleCard'

interface BaseCardProps extends ArticleCardProps {
  /** As it is to be read. */
  date?: string
  actionCard?: () => void
}

/** The card of an article whose day comes as text. */
export const BaseCard = ({ actionCard, ...props }: BaseCardProps) => (
  <ArticleCard {...props} onPress={actionCard} bannerHeight={117} testID="baseCard_id_f4k8s3mv" />
)
