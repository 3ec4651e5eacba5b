import { View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { alert, defaultError } from '@/data/popups'
import { useAppSelector } from '@/data/store'
import type { PickedPicture } from '@/device/storage/files'
import { getLastArray } from '@/helpers/lists'
import { sizeToScreenRatio } from '@/helpers/sizeToScreenRatio'
import { uploadPicture } from '@/shell/api'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/pages/FormTemplate'
import { Img } from '@/ui/pictures/Img'
import { appMetrics, appStyles } from '@/ui/theme'

async function send(picture: PickedPicture) {
  const fileName = getLastArray(picture.uri.split('/')) ?? picture.fileName
  try {
    const answer = await uploadPicture({ ...picture, fileName })
    alert('Success', JSON.stringify(answer, null, 2))
  } catch (error) {
    defaultError(error)
  }
}

/** The last picture of the camera test, ready to be uploaded as a test. */
export function InfoCameraPreview({ navigation }: ScreenProps) {
  const picture = useAppSelector(({ userFlow }) => userFlow.devUpload?.camera)
  return (
    <FormTemplate
      headerOptions={{ title: 'Upload Foto', back: true }}
      footerOptions={{
        button: [
          { text: 'Ulangi Foto', full: true, bordered: true, onPress: () => navigation.navigate('InfoCamera') },
          { text: 'Kirim', full: true, disabled: !picture, onPress: () => picture && send(picture) },
        ],
      }}
    >
      <View style={appStyles.marginVertical}>
        <Text center size14>
          Pastikan kilometer kamu terlihat dengan jelas
        </Text>
      </View>
      {picture ? (
        <Img
          isURL
          name={picture.uri}
          style={sizeToScreenRatio(picture.width ?? 3, picture.height ?? 4, appMetrics.screenWidth)}
          resizeMode="contain"
        />
      ) : null}
    </FormTemplate>
  )
}
