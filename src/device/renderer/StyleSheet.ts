import FullStyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js'

/** Looks that nothing has been drawn with yet. */
const waiting = new WeakSet<object>()

function prepare(look: unknown) {
  if (Array.isArray(look)) look.forEach(prepare)
  else if (look && waiting.delete(look)) FullStyleSheet.create({ look })
}

/**
 * Takes the place of the library's own in the browser (metro.config.js), which makes rules of every look as soon as its
 * module runs: here only what is drawn gets any.
 */
function StyleSheet(look: unknown, options?: object) {
  prepare(look)
  return FullStyleSheet(look, options)
}

export default Object.assign(StyleSheet, FullStyleSheet, {
  create(looks: Record<string, object>) {
    for (const name in looks) {
      const look = looks[name]
      // These are named in the document.
      if (name.includes('$raw')) FullStyleSheet.create({ [name]: look })
      else if (look) waiting.add(look)
    }
    return looks
  },
})
