import type { StyleProp, TextStyle } from 'react-native'
import { StyleSheet } from 'react-native'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { useUserFlow } from '@/data/queries/useUserFlow'
import { normalizeBoolean } from '@/helpers/params'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Grid } from '@/ui/layout/Grid'
import { AutoSizeText } from '@/ui/texts/AutoSizeText'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { createCatalogMenu, createOtherMenu, type SearchMenuItem } from '../menus'
import { useSearchAction } from '../useSearchAction'
import { Section } from './Section'

type Entry = SearchMenuItem & { customStyle?: StyleProp<TextStyle> }

interface MenuItemProps {
  title: string
  icon?: string
  textStyle?: StyleProp<TextStyle>
  onPress?: () => void
}

export const MenuItem = ({ title, icon, textStyle, onPress }: MenuItemProps) => (
  <BaseTouch activeOpacity={0.75} onPress={onPress} style={styles.tile}>
    <SvgIcon name={icon || 'help'} size={28} />
    <AutoSizeText medium fontSize={12} minFontSize={10} black numberOfLines={1} style={textStyle}>
      {title}
    </AutoSizeText>
  </BaseTouch>
)

interface MenuListProps {
  title?: string
  items?: Entry[]
  onPressItem?: (entry: Entry) => void
}

/** Tiles, three in a row. */
export const MenuList = ({ title, items = [], onPressItem }: MenuListProps) => (
  <Section title={title}>
    <Grid columns={3} gap={gutter.small}>
      {items.map((entry) => (
        <MenuItem
          key={entry.id}
          title={entry.name}
          icon={entry.icon}
          textStyle={entry.customStyle}
          onPress={() => onPressItem?.(entry)}
        />
      ))}
    </Grid>
  </Section>
)

export const CatalogMenu = () => (
  <MenuList title="Katalog" items={createCatalogMenu()} onPressItem={useSearchAction().openMenu} />
)

export function OtherMenu() {
  const { qtrust, iconTradeIn } = useMdConfig()
  const { isDisableIntroTradeIn } = useUserFlow()
  const items = createOtherMenu({
    isShowScanner: normalizeBoolean(qtrust?.isShow),
    isDisableIntroTradeIn: Boolean(isDisableIntroTradeIn),
    isImproveTradeInReady: normalizeBoolean(iconTradeIn?.isImproveReady),
  })
  return <MenuList title="Lainnya" items={items} onPressItem={useSearchAction().openMenu} />
}

const { gutter, screenWidth } = appMetrics

const styles = StyleSheet.create({
  tile: {
    ...appStyles.boxShadowSoft,
    gap: gutter.small,
    paddingVertical: 12,
    // The longest name fits on the narrowest phones.
    paddingHorizontal: screenWidth < 380 ? gutter.small : 12,
    borderRadius: 12,
    backgroundColor: appColors.collection.white,
  },
})
