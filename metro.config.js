const { getDefaultConfig } = require('expo/metro-config')
const shareDownloads = require('./scripts/metro/sharedDownloads')

shareDownloads()
const config = getDefaultConfig(__dirname)

// Without this a second build silently holds the first edition.
config.cacheVersion = [config.cacheVersion, process.env.EXPO_PUBLIC_EDITION, process.env.EXPO_PUBLIC_API_URL].join('|')

// A module runs when something of it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

// `Animated` brings two lists along that nobody uses: with them every start would load the whole list machinery.
const ANIMATED_LIST = /^\.\/components\/Animated(?:Flat|Section)List$/
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && ANIMATED_LIST.test(name) ? { type: 'empty' } : context.resolveRequest(context, name, platform)

module.exports = config
