interface Labelled {
  testID?: string
  accessibilityLabel?: string
}

/** Automation ids often come as label too. A screen reader must say what stands there instead. */
export const spokenLabel = ({ testID, accessibilityLabel }: Labelled) =>
  accessibilityLabel === testID || /_id_[a-z0-9]{8}$/.test(accessibilityLabel ?? '') ? undefined : accessibilityLabel
