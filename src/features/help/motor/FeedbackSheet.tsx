import { StyleSheet, View } from 'react-native'
import { sanitizer } from '@/helpers/sanitizer'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Button } from '@/ui/buttons/Button'
import { CheckBox } from '@/ui/fields/CheckBox'
import { Textarea } from '@/ui/fields/Textarea'
import { Text } from '@/ui/kit/Text'
import { FormSheet } from '@/ui/sheets/FormSheet'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { useFeedbackOptions } from '../api'
import { RowsLoading } from '../components/Rows'
import { SectionFailed } from '../components/SectionFailed'
import { canSendFeedback } from '../rules'
import { Thumbs } from './Thumbs'
import type { useArticleFeedback } from './useArticleFeedback'

const MAX_LENGTH = 160

/** Asks what was good about an article, or what was missing. */
export function FeedbackSheet({ articleFeedback }: { articleFeedback: ReturnType<typeof useArticleFeedback> }) {
  const { feedback, isOpen, isPending } = articleFeedback
  const { feedback_type: kind, feedback_option_answer: selectedIds, feedback_option_string: message } = feedback
  const { data, error, refetch } = useFeedbackOptions()
  const options = data?.[kind === 'thumbs-up' ? 'thumbs_up' : 'thumbs_down'] ?? []
  const title =
    kind === 'thumbs-up' ? 'Apa yang kamu suka dari artikel ini?' : 'Apa yang kamu tidak suka dari artikel ini?'
  return (
    <FormSheet
      visible={isOpen}
      onClose={articleFeedback.close}
      snapPoints={[Math.max(appMetrics.windowHeight / 2, 460)]}
      scrolling
      accessibilityLabel={title}
    >
      <View style={appStyles.page}>
        <View style={styles.header}>
          <Text semibold size16 black role="heading" style={appStyles.flex1}>
            {title}
          </Text>
          <Thumbs active={kind} onPress={articleFeedback.open} />
        </View>
        {data ? null : error ? <SectionFailed error={error} onRetry={refetch} /> : <RowsLoading />}
        <View>
          {options.map(({ id, name }) => {
            const isSelected = selectedIds.includes(id)
            return (
              <BaseTouch
                key={id}
                role="checkbox"
                aria-checked={isSelected}
                onPress={() => articleFeedback.toggle(id)}
                style={styles.option}
              >
                <Text size14 black style={appStyles.flex1}>
                  {name}
                </Text>
                <CheckBox type="round" size={20} value={isSelected} borderColor={appColors.collection.gray} />
              </BaseTouch>
            )
          })}
        </View>
        <Textarea
          accessibilityLabel="Tulis feedback"
          placeholder="Tulis feedback"
          maxLength={MAX_LENGTH}
          value={message}
          onChangeText={(text) => articleFeedback.setMessage(sanitizer.sanitizeTextArea(text))}
          textAreaHeight={72}
          containerStyle={styles.field}
          bottomRender={
            <Text size12 style={styles.counter}>
              {`(${message.length}/${MAX_LENGTH})`}
            </Text>
          }
        />
        <Button
          full
          text="Submit"
          disabled={isPending || !canSendFeedback(feedback)}
          onPress={articleFeedback.submit}
        />
      </View>
    </FormSheet>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: gutter.small },
  option: { flexDirection: 'row', alignItems: 'center', gap: gutter.base, minHeight: 44 },
  field: { marginBottom: 0 },
  counter: { alignSelf: 'flex-end', marginTop: gutter.extraSmall, color: appColors.collection.softblack },
})
