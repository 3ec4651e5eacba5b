/*
 * Parts of libraries in whose place the web build takes lighter ones of the app's own. docs/web.md tells what they gain,
 * and what to do when one of these libraries has changed.
 */
const WRITTEN_FOR = {
  '@expo/metro-config': '57.0.14',
  'lucide-react-native': '1.89.0',
  'react-native-svg': '15.15.4',
  'react-native-web': '0.21.4',
}

/** As the app or the library itself asks for them. */
const REPLACEMENTS = {
  './nodes/AnimatedProps': 'src/device/renderer/animatedProps.web.ts',
  'react-native-svg': 'src/device/renderer/svgShapes.tsx',
  '../createLucideIcon.mjs': 'src/device/renderer/svgOutline.tsx',
}

/** Without this a replacement would silently stay out of the build, or not fit what surrounds it. */
function checkVersions(versionOf = (library) => require(`../../node_modules/${library}/package.json`).version) {
  for (const [library, known] of Object.entries(WRITTEN_FOR)) {
    const installed = versionOf(library)
    if (installed !== known)
      throw new Error(
        `The web build replaces parts of ${library} ${known}, but ${installed} is installed: see "When a library changes" in docs/web.md.`,
      )
  }
}

module.exports = { REPLACEMENTS, checkVersions }
