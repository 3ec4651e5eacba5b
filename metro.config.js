const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// Without this a second build silently holds the first edition.
config.cacheVersion = [config.cacheVersion, process.env.EXPO_PUBLIC_EDITION, process.env.EXPO_PUBLIC_API_URL].join('|')

module.exports = config
