import { StyleSheet, View } from 'react-native'
import { wayToPay } from '@/helpers/payments'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { CheckBox } from '@/ui/fields/CheckBox'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { FormSheet } from '@/ui/sheets/FormSheet'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

export interface PaymentEntry {
  id: number
  name: string
  code: string
  value: string
  extraInfo?: string
  is_disabled?: boolean
  is_coming_soon?: boolean
}

interface Props {
  showSheet?: boolean
  onSheetClose?: () => void
  sheetMax?: number
  title?: string
  name?: string
  items?: PaymentEntry[]
  selectedItem?: PaymentEntry
  selectedKey?: keyof PaymentEntry
  handleSelect: (entry: PaymentEntry) => void
}

const { gutter, rounded, windowHeight } = appMetrics
/** The choice is to be seen before the sheet goes. */
const MOMENT = 500

/** The ways to pay; one that is switched off stays to be seen. */
export const HomecomingSelectListSheet = ({
  showSheet = false,
  onSheetClose,
  sheetMax = windowHeight / 2,
  title,
  name,
  items = [],
  selectedItem,
  selectedKey,
  handleSelect,
}: Props) => (
  <FormSheet
    scrolling
    visible={showSheet}
    onClose={onSheetClose}
    snapPoints={[sheetMax]}
    header={{ title: title ?? name, closeButton: true, onClose: onSheetClose }}
  >
    <View role="radiogroup" style={styles.list}>
      {items.map((item) => {
        const isChosen = Boolean(selectedKey && selectedItem && selectedItem[selectedKey] === item[selectedKey])
        return (
          <BaseTouch
            key={item.id}
            role="radio"
            aria-checked={isChosen}
            disabled={item.is_disabled}
            onPress={() => {
              handleSelect(item)
              setTimeout(() => onSheetClose?.(), MOMENT)
            }}
            style={styles.card}
          >
            <Img name={wayToPay(item.value)?.icon} resizeMode="contain" style={styles.icon} />
            <View style={appStyles.flex1}>
              <Text bold size14 black style={item.is_disabled && appStyles.textColorDisable}>
                {item.name || '-'}
              </Text>
              {item.extraInfo ? (
                <Text size12 main>
                  {item.extraInfo}
                </Text>
              ) : null}
              {item.is_coming_soon ? (
                <Text size10 gray>
                  Segera Hadir
                </Text>
              ) : null}
            </View>
            <CheckBox type="round" size={25} value={isChosen} />
          </BaseTouch>
        )
      })}
    </View>
  </FormSheet>
)

const styles = StyleSheet.create({
  list: { gap: 12, paddingHorizontal: gutter.base, paddingBottom: gutter.large },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    padding: 12,
    borderWidth: 1,
    borderColor: appColors.collection.border,
    borderRadius: rounded.large,
  },
  icon: { width: 32, height: 32 },
})
