import { type ReactNode, useEffect } from 'react'
import { Animated, type ImageStyle, ScrollView, type StyleProp, StyleSheet, View } from 'react-native'
import type { ModalOptions } from '@/data/records/modal'
import { isUrl } from '@/helpers/texts'
import { AutoSizeText } from '@/ui/AutoSizeText'
import { BaseTouch } from '@/ui/BaseTouch'
import { BoldHtmlText } from '@/ui/BoldHtmlText'
import { Dialog } from '@/ui/Dialog'
import { FormSheet, useContentSnap, useFormSheet } from '@/ui/FormSheet'
import { GhostPaddingSection } from '@/ui/GhostPaddingSection'
import { Img } from '@/ui/Img'
import { Button } from '@/ui/kit/Button'
import { Text } from '@/ui/kit/Text'
import { useReveal } from '@/ui/motion'
import { SliderButton } from '@/ui/SliderButton'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

type Handlers = 'onButtonPress' | 'onButtonPressYes' | 'onButtonPressNo' | 'onModalClose'

export interface ModalsPopupProps extends Omit<ModalOptions, Handlers> {
  visible?: boolean
  /** The single button, and the finished slider. */
  handleButtonPress?: () => void
  handleButtonPressYes?: () => void
  handleButtonPressNo?: () => void
  /** The sheet was pulled down. */
  handleRequestClose?: () => void
}

const { main, white } = appColors.collection
const { gutter } = appMetrics

/** The one popup through which the app speaks: a card in the middle, or a sheet from below. */
export function ModalsPopup(props: ModalsPopupProps) {
  return props.popupType === 'bottom-sheet' ? <BottomSheetModal {...props} /> : <DefaultModal {...props} />
}

const spokenTitle = ({ title, text }: ModalsPopupProps) =>
  [title, text]
    .find((part) => typeof part === 'string' && part !== '')
    ?.toString()
    .replace(/<[^>]*>/g, '')

export function DefaultModal({ visible = false, ...props }: ModalsPopupProps) {
  return visible ? <Card {...props} /> : null
}

function Card(props: ModalsPopupProps) {
  const { bgTheme, customBgColor, customBgImage, footerText, footerAction } = props
  const shown = useReveal(true)
  const scale = shown.interpolate({ inputRange: [0, 1], outputRange: [0.96, 1] })
  const backgroundColor = customBgColor ?? (bgTheme === 'dark' ? appColors.collection.dark : white)
  const body = (
    <>
      <ScrollView style={styles.shrink} contentContainerStyle={styles.cardContent} bounces={false}>
        <Message {...props} />
      </ScrollView>
      <Answer {...props} />
    </>
  )
  return (
    <Animated.View style={[styles.layer, { opacity: shown }]}>
      <Dialog label={spokenTitle(props)} style={styles.centre}>
        <Animated.View style={[styles.card, { backgroundColor, transform: [{ scale }] }]}>
          {customBgImage ? (
            <Img background name={customBgImage} resizeMode="cover" style={[styles.shrink, appStyles.paddingLarge]}>
              {body}
            </Img>
          ) : (
            <View style={[styles.shrink, appStyles.paddingLarge]}>{body}</View>
          )}
        </Animated.View>
        {footerText && footerAction ? (
          <Button transparent full onPress={footerAction} style={styles.footer}>
            <Text size12 white center style={appStyles.textUnderline}>
              {footerText}
            </Text>
          </Button>
        ) : null}
      </Dialog>
    </Animated.View>
  )
}

export function BottomSheetModal({ visible = false, handleRequestClose, ...props }: ModalsPopupProps) {
  const { sheetDismissable = false } = props
  const sheet = useFormSheet()
  const { snapPoints, onLayout } = useContentSnap({ margin: 50, cap: 0.9, min: appMetrics.screenHeight / 2 })

  // biome-ignore lint/correctness/useExhaustiveDependencies: the sheet follows `visible` alone
  useEffect(() => (visible ? sheet.open() : sheet.close()), [visible])

  const close = () => {
    sheet.close()
    handleRequestClose?.()
  }
  return (
    <FormSheet
      visible={sheet.visible}
      onClose={close}
      snapPoints={snapPoints}
      enablePanDownToClose={sheetDismissable}
      hideHandle={!sheetDismissable}
      disableBackHandler
      scrolling
      accessibilityLabel={spokenTitle(props)}
    >
      <View onLayout={onLayout}>
        <View style={[appStyles.padding, !sheetDismissable && { paddingTop: gutter.large }]}>
          <Message {...props} />
          <Answer {...props} />
        </View>
        <GhostPaddingSection marginBottom={gutter.base} />
      </View>
    </FormSheet>
  )
}

const ICON_SIZES: Record<string, ImageStyle> = {
  iconPromo: { width: 73, height: 76 },
  iconImportant: { width: 97, height: 82 },
}
const ICON_SIZE: ImageStyle = { width: 120, height: 120 }
const PICTURE_SIZE: ImageStyle = { width: appMetrics.windowWidth / 2, height: appMetrics.windowWidth / 2 }

function Message(props: ModalsPopupProps) {
  const { iconName, iconStyle, resizeMode, title, text, adContent, bgTheme, handlePressClose } = props
  const colour = bgTheme === 'dark' ? { color: white } : undefined
  return (
    <>
      {handlePressClose ? (
        <BaseTouch onPress={handlePressClose} accessibilityLabel="Tutup" hitSlop={10} style={styles.close}>
          <Img name="iconCloseWhite" style={styles.closeIcon} />
        </BaseTouch>
      ) : null}
      {iconName ? <Picture name={iconName} style={iconStyle} resizeMode={resizeMode} /> : null}
      <View>
        {asText(title, (html) => (
          <BoldHtmlText role="heading" center bold size20 black html={html} textStyle={[styles.title, colour]} />
        ))}
        {asText(text, (html) => (
          <BoldHtmlText center size14 html={html} textStyle={[styles.text, colour]} />
        ))}
        {adContent}
      </View>
    </>
  )
}

const asText = (part: ReactNode, draw: (html: string) => ReactNode) =>
  typeof part === 'string' ? (part ? draw(part) : null) : part

function Picture({
  name,
  style,
  resizeMode,
}: {
  name: string
  style: StyleProp<ImageStyle>
  resizeMode?: ModalOptions['resizeMode']
}) {
  const fromWeb = isUrl(name)
  return (
    <Img
      name={name}
      isURL={fromWeb}
      resizeMode={fromWeb ? 'contain' : resizeMode}
      style={[styles.picture, fromWeb ? PICTURE_SIZE : (ICON_SIZES[name] ?? ICON_SIZE), style]}
    />
  )
}

function Answer(props: ModalsPopupProps) {
  const { hasSliderBtn, buttonNo, buttonYes, buttonText, buttonStyle, buttonTextStyle } = props
  if (hasSliderBtn === true) {
    return (
      <View style={styles.slider}>
        <SliderButton onSlideFinished={props.handleButtonPress} />
      </View>
    )
  }
  if (!buttonNo && !buttonYes && !buttonText) return null
  const dark = props.bgTheme === 'dark'
  return (
    <View style={styles.buttons}>
      {buttonNo ? (
        <Choice
          label={buttonNo}
          testID={props.buttonNoTestID}
          onPress={props.handleButtonPressNo}
          ground={dark ? main : white}
          ink={dark ? white : main}
          outlined
        />
      ) : null}
      {buttonYes ? (
        <Choice
          label={buttonYes}
          testID={props.buttonYesTestID}
          onPress={props.handleButtonPressYes}
          ground={dark ? white : main}
          ink={dark ? main : white}
        />
      ) : null}
      {buttonText ? (
        <View style={styles.single}>
          <Button full onPress={props.handleButtonPress} style={buttonStyle}>
            <Text center style={[appStyles.buttonText, buttonTextStyle]}>
              {buttonText}
            </Text>
          </Button>
        </View>
      ) : null}
    </View>
  )
}

interface ChoiceProps {
  label: string
  testID?: string
  onPress?: () => void
  ground: string
  ink: string
  outlined?: boolean
}

function Choice({ label, testID, onPress, ground, ink, outlined = false }: ChoiceProps) {
  return (
    <View style={appStyles.flex1}>
      <Button
        full
        testID={testID}
        accessibilityLabel={testID}
        onPress={onPress}
        style={[{ flexGrow: 1, backgroundColor: ground }, outlined && { borderWidth: 1, borderColor: ink }]}
      >
        <AutoSizeText
          fontSize={12}
          numberOfLines={4}
          bold
          center
          style={[appStyles.paddingHorizontalSmall, { color: ink }]}
        >
          {label}
        </AutoSizeText>
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 999, backgroundColor: 'rgba(0, 0, 0, .5)' },
  centre: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: gutter.large,
    paddingVertical: gutter.large,
  },
  shrink: { flexShrink: 1 },
  card: { width: '100%', flexShrink: 1, overflow: 'hidden', ...appStyles.baseRounded, ...appStyles.boxShadow },
  cardContent: { flexGrow: 0 },
  footer: { marginTop: gutter.small },
  close: { alignSelf: 'flex-end', marginBottom: gutter.small },
  closeIcon: { width: 24, height: 24 },
  picture: { alignSelf: 'center', marginBottom: gutter.base },
  title: { paddingBottom: gutter.base },
  text: { lineHeight: 21 },
  slider: { height: 20, marginTop: 28, marginBottom: 20 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: gutter.base, marginTop: gutter.large },
  single: { flex: 1, marginHorizontal: gutter.large },
})
