import type { ScreenProps } from '@/data/navigation/feature'
import { Gutter } from '@/ui/Gutter'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { basics } from './basics'
import { blocks } from './blocks'
import { fields } from './fields'
import { headers } from './headers'
import { inputPages, inputs } from './inputs'
import { motion, motionPages } from './motion'
import { type PageSample, pages } from './pages'
import { pieces } from './pieces'
import { popups } from './popups'

const samples = { ...basics, ...blocks, ...fields, ...headers, ...inputs, ...motion, ...pieces, ...popups }

/** Shows the samples of one kind of component; a kind of page fills the whole screen. */
export function ComponentContent({ navigation, route }: ScreenProps<{ title?: string; type?: string } | undefined>) {
  const { title, type = '' } = route.params ?? {}
  const Page: PageSample | undefined = pages[type] ?? inputPages[type] ?? motionPages[type]
  if (Page) return <Page navigation={navigation} />
  const Samples = samples[type]
  return (
    <BaseTemplate navigation={navigation} headerOptions={{ title: title ?? type, back: true }} scrolling>
      <Gutter>{Samples ? <Samples /> : <Text>Default</Text>}</Gutter>
    </BaseTemplate>
  )
}
