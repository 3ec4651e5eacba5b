import { createElement, use } from 'react'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import FullText from 'react-native-web/dist/exports/Text/index.js'
import InText from 'react-native-web/dist/exports/Text/TextAncestorContext'
import { type ElementProps, elementOf } from './attributes'

interface TextProps extends ElementProps {
  numberOfLines?: number
  selectable?: boolean
}

/** Takes the place of the library's own in the browser, as `View` does. */
export default function Text(props: TextProps) {
  const inText = use(InText)
  const { numberOfLines = 0, selectable } = props
  const element = elementOf(inText ? 'span' : 'div', props, [
    numberOfLines > 1 && { WebkitLineClamp: numberOfLines },
    inText ? styles.textHasAncestor$raw : styles.text$raw,
    numberOfLines === 1 && styles.oneLine,
    numberOfLines > 1 && styles.lines,
    props.style,
    selectable === true && styles.selectable,
    selectable === false && styles.notSelectable,
  ])
  if (!element) return createElement(FullText, props)
  const text = createElement(element.tag, element.attributes)
  return inText || typeof props.children === 'string' ? text : createElement(InText, { value: true }, text)
}

const plain = {
  backgroundColor: 'transparent',
  border: '0 solid black',
  boxSizing: 'border-box',
  color: 'black',
  display: 'inline',
  font: '14px System',
  listStyle: 'none',
  margin: 0,
  padding: 0,
  position: 'relative',
  textAlign: 'start',
  textDecoration: 'none',
  whiteSpace: 'pre-wrap',
  wordWrap: 'break-word',
}

const styles = StyleSheet.create({
  text$raw: plain,
  textHasAncestor$raw: { ...plain, color: 'inherit', font: 'inherit', textAlign: 'inherit', whiteSpace: 'inherit' },
  oneLine: {
    maxWidth: '100%',
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    wordWrap: 'normal',
  },
  lines: {
    display: '-webkit-box',
    maxWidth: '100%',
    overflow: 'clip',
    textOverflow: 'ellipsis',
    WebkitBoxOrient: 'vertical',
  },
  selectable: { userSelect: 'text' },
  notSelectable: { userSelect: 'none' },
})
