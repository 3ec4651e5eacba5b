/*
 * Parts of libraries in whose place the web build takes lighter ones of the app's own. docs/web.md tells what they gain,
 * and what to do when one of these libraries has changed.
 */
const REPLACEMENTS = new Map([
  // As the app or the library itself asks for them.
  ['./nodes/AnimatedProps', 'src/device/renderer/animatedProps.web.ts'],
  ['react-native-svg', 'src/device/renderer/svgShapes.tsx'],
  ['../createLucideIcon.mjs', 'src/device/renderer/svgOutline.tsx'],
])
const asked = new Set()

/** The file that takes the place of what is asked for, if one does. */
function replacementOf(name) {
  asked.add(name)
  return REPLACEMENTS.get(name)
}

/** Once all is asked for: a name that nobody asks for any more replaces nothing, and would say nothing. */
function checkReplaced() {
  const gone = [...REPLACEMENTS.keys()].filter((name) => !asked.has(name))
  if (gone.length) throw new Error(`Nothing asks for ${gone.join(', ')} any more. ${WHAT_TO_DO}`)
}

const WHAT_TO_DO = 'See "When a library changes" in docs/web.md.'

module.exports = { WHAT_TO_DO, checkReplaced, replacementOf }
