import { appColors } from './colors'
import { appMetrics } from './metrics'

const { collection } = appColors

/** Colours and font sizes that all form fields share. */
export const Theme = {
  label: {
    color: collection.gray,
    activeColor: collection.gray,
    fontSize: 15,
    activeFontSize: 12,
  },
  input: {
    color: collection.softblack,
    disableColor: collection.gray,
    fontSize: 16,
    borderColor: collection.softGray,
    gutterSize: appMetrics.gutter.base,
    errorColor: collection.red,
    errorFontSize: 12,
    errorBorderColor: collection.danger,
  },
}
