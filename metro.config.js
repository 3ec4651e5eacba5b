const { createHash } = require('node:crypto')
const { getDefaultConfig } = require('expo/metro-config')
const shareDownloads = require('./scripts/metro/sharedDownloads')

shareDownloads()
const config = getDefaultConfig(__dirname)

// The compiled files hold the settings as they were. Without this the next build would silently take over those of the
// last one, keys and tokens too.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion += createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex')

// A module runs when something of it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

// `Animated` brings two lists along that nobody uses: with them every start would load the whole list machinery.
const ANIMATED_LIST = /^\.\/components\/Animated(?:Flat|Section)List$/
// The browser draws vectors and moves things by itself: what the libraries put around it makes pages open late and
// movements stumble.
const LIGHTER = {
  'react-native-web/dist/exports/View': 'src/device/renderer/View.ts',
  'react-native-web/dist/exports/Text': 'src/device/renderer/Text.ts',
  'react-native-web/dist/exports/Pressable': 'src/device/renderer/Pressable.ts',
  './nodes/AnimatedProps': 'src/device/renderer/animatedProps.web.ts',
  'react-native-svg': 'src/device/renderer/svgShapes.tsx',
  '../createLucideIcon.mjs': 'src/device/renderer/svgOutline.tsx',
}
/** The library's own parts name it by its place. */
const isStyleSheet = (name, { originModulePath }) =>
  name === 'react-native-web/dist/exports/StyleSheet' ||
  (/^\.\..*\/StyleSheet$/.test(name) && originModulePath.includes('/react-native-web/dist/'))

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web') return context.resolveRequest(context, name, platform)
  if (ANIMATED_LIST.test(name)) return { type: 'empty' }
  if (isStyleSheet(name, context))
    return { type: 'sourceFile', filePath: `${__dirname}/src/device/renderer/StyleSheet.ts` }
  if (LIGHTER[name]) return { type: 'sourceFile', filePath: `${__dirname}/${LIGHTER[name]}` }
  return context.resolveRequest(context, name, platform)
}

module.exports = config
