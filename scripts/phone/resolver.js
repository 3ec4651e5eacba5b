const { existsSync } = require('node:fs')
const { join } = require('node:path')
const resolve = require('@react-native/jest-preset/jest/resolver.js')

/** Pictures are asked for by their plain name, and lie there in the size for fine screens. */
module.exports = (path, options) => {
  const isPicture = path.startsWith('.') && /\.(webp|png)$/.test(path)
  const sizes = isPicture
    ? ['@3x', '@2x'].map((size) => join(options.basedir, path.replace(/\.\w+$/, `${size}$&`)))
    : []
  return sizes.find(existsSync) ?? resolve(path, options)
}
