import type { ScreenProps } from '@/data/navigation/feature'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import type { Samples } from './basics'
import { Gutter } from './components/Gutter'
import type { PageSample } from './pages'
import { samples, wholePages } from './samples'

/** Shows the samples of one kind of component; a kind of page fills the whole screen. */
export function ComponentContent({ navigation, route }: ScreenProps<{ title?: string; type?: string } | undefined>) {
  const { title, type = '' } = route.params ?? {}
  const Page = (wholePages as Record<string, PageSample | undefined>)[type]
  if (Page) return <Page navigation={navigation} />
  const Sample = (samples as Samples)[type]
  return (
    <BaseTemplate headerOptions={{ title: title ?? type, back: true }} scrolling>
      <Gutter>{Sample ? <Sample /> : <Text>Default</Text>}</Gutter>
    </BaseTemplate>
  )
}
