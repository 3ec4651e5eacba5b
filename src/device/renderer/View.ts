import { createElement, use } from 'react'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import InText from 'react-native-web/dist/exports/Text/TextAncestorContext'
import FullView from 'react-native-web/dist/exports/View/index.js'
import { type ElementProps, elementOf, view$raw } from './attributes'

/**
 * Takes the place of the library's own in the browser (docs/web.md), which carries its machinery for touches and
 * measuring along even where nothing asks for it: pages open a good deal sooner.
 */
export default function View(props: ElementProps) {
  const inText = use(InText)
  const element = elementOf('div', props, [view$raw, inText && styles.inText, props.style])
  return element ? createElement(element.tag, element.attributes) : createElement(FullView, props)
}

const styles = StyleSheet.create({ inText: { display: 'inline-flex' } })
