import { StyleSheet, View } from 'react-native'
import type { NewsRecord } from '@/data/records/inbox'
import { dateFormat } from '@/helpers/codes'
import { formatDate } from '@/helpers/dates'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'
import { SourceImg } from '@/ui/pictures/SourceImg'
import { AutoSizeText } from '@/ui/texts/AutoSizeText'
import { appColors, appMetrics } from '@/ui/theme'

interface Props {
  article: NewsRecord
  onPress: () => void
}

export const ArticleRow = ({ article, onPress }: Props) => (
  <BaseTouch onPress={onPress} style={styles.row}>
    <SourceImg uri={article.image} resizeMode="cover" style={styles.picture} />
    <View style={styles.texts}>
      <AutoSizeText fontSize={12} minFontSize={9} numberOfLines={1}>
        <Text bold main>
          {article.category?.name}
        </Text>
        {article.created_at ? `  •  ${formatDate(article.created_at, dateFormat.news)}` : ''}
      </AutoSizeText>
      <Text bold black numberOfLines={3}>
        {article.title}
      </Text>
    </View>
  </BaseTouch>
)

export const ArticleRowSkeleton = () => (
  <View style={styles.row}>
    <CardWideSkeleton width={90} height={90} radius={12} />
    <View style={styles.texts}>
      <CardWideSkeleton width="70%" height={12} radius={6} />
      <CardWideSkeleton height={16} radius={8} />
      <CardWideSkeleton width="85%" height={16} radius={8} />
    </View>
  </View>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: gutter.base, paddingHorizontal: gutter.base, paddingVertical: gutter.small },
  picture: { width: 90, height: 90, borderRadius: 12, backgroundColor: appColors.collection.softGray },
  texts: { flex: 1, justifyContent: 'center', gap: gutter.small },
})
