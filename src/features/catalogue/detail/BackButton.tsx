import { StyleSheet } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { useGoBack } from '@/ui/headers/useGoBack'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { appColors, appStyles } from '@/ui/theme'

/** A back button at the end of a long page. */
export const BackButton = () => {
  const goBack = useGoBack({})
  return (
    <BaseTouch aria-label="Kembali" onPress={goBack} style={styles.control}>
      <SvgIcon name="iconMiniBack" color={appColors.collection.main} />
    </BaseTouch>
  )
}

const styles = StyleSheet.create({
  control: {
    alignSelf: 'center',
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: appColors.collection.white,
    ...appStyles.boxShadowSoft,
  },
})
