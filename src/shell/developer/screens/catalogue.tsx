import { type ComponentType, useEffect, useState } from 'react'
import { screenNames } from '@/data/navigation/allowedTarget'
import type { ScreenProps } from '@/data/navigation/feature'
import { componentNames, loadComponent } from '@/shell/developer/componentSet'
import { Row } from '@/shell/developer/Row'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { appStyles } from '@/ui/theme'

export const DevLandingContainer = ({ navigation }: ScreenProps) => (
  <BaseTemplate headerOptions={{ title: 'Developer Landing', back: true }} scrolling>
    <Row text="Component Lists Colection" onPress={() => navigation.navigate('DevComponentListContainer')} />
    <Row text="Page Lists Colection" onPress={() => navigation.navigate('DevPageListContainer')} />
  </BaseTemplate>
)

export const DevComponentListContainer = ({ navigation }: ScreenProps) => (
  <BaseTemplate headerOptions={{ title: 'Components List', back: true }} scrolling>
    {componentNames.map((key) => (
      <Row key={key} text={key} onPress={() => navigation.navigate('DevComponentContentContainer', { key })} />
    ))}
  </BaseTemplate>
)

export function DevComponentContentContainer({ route }: ScreenProps<{ key?: string } | undefined>) {
  const key = route.params?.key
  const [loaded, setLoaded] = useState<{ key: string; Component?: ComponentType<object>; error?: unknown }>()
  useEffect(() => {
    let isUnmounted = false
    if (key)
      loadComponent(key)
        .then((Component) => ({ key, Component }))
        .catch((error) => ({ key, error }))
        .then((loaded) => isUnmounted || setLoaded(loaded))
    return () => {
      isUnmounted = true
    }
  }, [key])
  const Component = loaded?.key === key ? loaded?.Component : undefined
  return (
    <BaseTemplate headerOptions={{ title: key, back: true }} scrolling>
      {Component ? (
        <Component>{key === 'Input' ? undefined : <Text>{`I am Child of ${key} component`}</Text>}</Component>
      ) : loaded?.key === key && loaded?.error ? (
        <Text style={appStyles.margin}>{String(loaded.error)}</Text>
      ) : null}
    </BaseTemplate>
  )
}

export const DevPageListContainer = ({ navigation }: ScreenProps) => (
  <BaseTemplate headerOptions={{ title: 'Page aka Container List', back: true }} scrolling>
    {screenNames().map((name) => (
      <Row key={name} text={name} onPress={() => navigation.navigate(name)} />
    ))}
  </BaseTemplate>
)
