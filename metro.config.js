const { createHash } = require('node:crypto')
const { getDefaultConfig } = require('expo/metro-config')
const { replacementOf } = require('./scripts/metro/replacements')
const shareDownloads = require('./scripts/metro/sharedDownloads')
require('tsx/cjs')
const { ownFile } = require('./editions/files')

const config = getDefaultConfig(__dirname)

// The compiled files hold the settings as they were. Without this the next build would silently take over those of the
// last one, keys and tokens too.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion += createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex')

// A module runs when something of it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

/** Pictures are asked for without the scale that their files' names end with. */
const ownPicture = (name) => {
  const [, file] = /\/(public\/pictures\/.*)\.webp$/.exec(name) ?? []
  const own =
    file && [2, 3].map((scale) => ownFile(`${file}@${scale}x.webp`)).find((found) => !found.startsWith('public'))
  return own ? `${__dirname}/${own.replace(/@\dx/, '')}` : name
}

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web') return context.resolveRequest(context, ownPicture(name), platform)
  shareDownloads()
  const lighter = replacementOf(name)
  return lighter
    ? { type: 'sourceFile', filePath: `${__dirname}/${lighter}` }
    : context.resolveRequest(context, name, platform)
}

module.exports = config
