import { View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { appColors } from '@/ui/theme'
import { Gutter } from './components/Gutter'
import { samples, wholePages } from './samples'

const BASIC_TYPES = [
  'Text',
  'Button',
  'Gutter',
  'Input',
  'LoadingBar',
  'BlockWrapper',
  'Skeleton',
  'ButtonList',
  'ProgressBar',
]

export const sampleTypes = [...new Set([...BASIC_TYPES, ...Object.keys(samples), ...Object.keys(wholePages)])]

/** Lists all samples. */
export function ComponentColection({ navigation }: ScreenProps<undefined>) {
  return (
    <BaseTemplate headerOptions={{ title: 'Component collection List', back: true }} scrolling>
      {sampleTypes.map((type) => (
        <BaseTouch key={type} onPress={() => navigation.navigate('ComponentContent', { title: type, type })}>
          <View style={{ borderBottomWidth: 1, borderBottomColor: appColors.collection.gray }}>
            <Gutter>
              <Text>{`<${type}>`}</Text>
            </Gutter>
          </View>
        </BaseTouch>
      ))}
    </BaseTemplate>
  )
}

export const TemplateColection = () => (
  <BaseTemplate headerOptions={{ title: 'Template collection List', back: true }}>
    <Text>TemplateColection</Text>
  </BaseTemplate>
)
