import type { KitVariables } from './variables'

const border = (v: KitVariables, borderColor: string) => ({
  borderTopWidth: v.borderWidth * 2,
  borderRightWidth: v.borderWidth * 2,
  borderBottomWidth: v.borderWidth * 2,
  borderLeftWidth: v.borderWidth * 2,
  borderColor,
})

export const item = (v: KitVariables) => {
  const states = {
    '.success': { borderColor: v.inputSuccessBorderColor },
    '.error': { borderColor: v.inputErrorBorderColor },
  }
  const icons = (style: object) => ({ Icon: style, IconNB: style })
  return {
    borderTopWidth: 0,
    borderRightWidth: 0,
    borderBottomWidth: v.borderWidth * 2,
    borderLeftWidth: 0,
    borderColor: v.inputBorderColor,
    backgroundColor: 'transparent',
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 2,
    Label: { fontSize: v.inputFontSize, color: v.inputColorPlaceholder, paddingRight: 5 },
    ...icons({ fontSize: 24, paddingRight: 8 }),
    Input: {
      height: v.inputHeightBase,
      color: v.inputColor,
      flex: 1,
      fontSize: v.inputFontSize,
      '.multiline': { height: undefined },
    },
    '.floatingLabel': {
      Input: {
        height: 50,
        top: 8,
        paddingTop: 3,
        paddingBottom: 7,
        '.multiline': { minHeight: v.inputHeightBase, paddingTop: 3, paddingBottom: 10 },
      },
      Label: { paddingTop: 5 },
      ...icons({ top: 6, paddingTop: 8 }),
    },
    '.fixedLabel': {
      Label: {
        position: undefined,
        top: undefined,
        left: undefined,
        right: undefined,
        height: undefined,
        width: undefined,
        flex: 1,
        fontSize: v.inputFontSize,
      },
      Input: { flex: 2, fontSize: v.inputFontSize },
    },
    '.stackedLabel': {
      Label: {
        position: undefined,
        top: undefined,
        left: undefined,
        right: undefined,
        paddingTop: 5,
        alignSelf: 'flex-start',
        fontSize: v.inputFontSize - 2,
      },
      ...icons({ marginTop: 36 }),
      Input: {
        flex: 1,
        alignSelf: 'flex-start',
        width: v.deviceWidth - 25,
        fontSize: v.inputFontSize,
        lineHeight: v.inputLineHeight - 6,
        '.secureTextEntry': { fontSize: v.inputFontSize - 4 },
      },
      flexDirection: undefined,
      minHeight: v.inputHeightBase + 15,
    },
    '.inlineLabel': {
      Label: {
        position: undefined,
        top: undefined,
        left: undefined,
        right: undefined,
        paddingRight: 20,
        height: undefined,
        width: undefined,
        fontSize: v.inputFontSize,
      },
      Input: { paddingLeft: 5, fontSize: v.inputFontSize },
      flexDirection: 'row',
    },
    '.underline': {
      ...states,
      Input: { paddingLeft: 15 },
      borderTopWidth: 0,
      borderRightWidth: 0,
      borderBottomWidth: v.borderWidth * 2,
      borderLeftWidth: 0,
      borderColor: v.inputBorderColor,
    },
    '.regular': {
      ...states,
      ...border(v, v.inputBorderColor),
      borderRadius: 8,
      Input: { paddingLeft: 8 },
      ...icons({ paddingLeft: 10 }),
    },
    '.rounded': {
      ...states,
      ...border(v, v.inputBorderColor),
      borderRadius: 30,
      Input: { paddingLeft: 8 },
      ...icons({ paddingLeft: 10 }),
    },
    '.success': { ...icons({ color: v.inputSuccessBorderColor }), borderColor: v.inputSuccessBorderColor },
    '.error': { ...icons({ color: v.inputErrorBorderColor }), borderColor: v.inputErrorBorderColor },
    '.disabled': icons({ color: '#384850' }),
    '.picker': { marginLeft: 0 },
  }
}

export const label = (v: KitVariables) => ({
  fontSize: 17,
  fontFamily: v.fontMedium,
  '.focused': { width: 0 },
})

export const input = (v: KitVariables) => ({
  height: v.inputHeightBase,
  color: v.inputColor,
  paddingLeft: 0,
  paddingRight: 0,
  flex: 1,
  fontFamily: v.fontMedium,
  fontSize: v.inputFontSize,
  '.multiline': { height: undefined },
})

export const textarea = (v: KitVariables) => ({
  color: v.inputColor,
  paddingLeft: 10,
  paddingRight: 5,
  fontFamily: v.fontMedium,
  fontSize: v.inputFontSize,
  textAlignVertical: 'top',
  '.underline': { borderBottomWidth: v.borderWidth * 2, borderColor: v.inputBorderColor },
  '.bordered': { borderWidth: v.borderWidth * 2, borderColor: v.inputBorderColor },
})

export const radio = (v: KitVariables) => ({
  IconNB: { lineHeight: v.radioBtnLineHeight, fontSize: v.radioBtnSize },
  '.selected': { IconNB: { color: v.radioSelectedColorAndroid, lineHeight: v.radioBtnLineHeight } },
})
