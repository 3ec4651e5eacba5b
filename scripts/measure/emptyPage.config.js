const config = require('../../metro.config')

/** Builds the app with `emptyPage.tsx` in the place of everything that it draws and does. */
const { resolveRequest } = config.resolver
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === '@/shell/App') return { type: 'sourceFile', filePath: `${__dirname}/emptyPage.tsx` }
  if (name === '@/shell/background') return { type: 'empty' }
  return resolveRequest(context, name, platform)
}

module.exports = config
