// The app as in the tests of `scripts/jest/phone`, with its real pictures and a phone's size.
const phone = require('../jest/phone/jest.config')

const { '\\.(webp|png|ttf)$': _number, ...modules } = phone.moduleNameMapper
module.exports = {
  ...phone,
  rootDir: '../..',
  resolver: '<rootDir>/scripts/phone/resolver.js',
  testMatch: ['<rootDir>/scripts/phone/pages.test.tsx'],
  setupFiles: [...phone.setupFiles, '<rootDir>/scripts/phone/setup.js'],
  transform: { '\\.(webp|png|ttf)$': '<rootDir>/scripts/phone/picture.js', ...phone.transform },
  moduleNameMapper: modules,
}
