// The same app as on an Android phone: React Native itself and the native side of every twin. Only what is not
// JavaScript has a stand-in, in modules.js.
const preset = require('jest-expo/android/jest-preset')

const babel = {
  presets: ['babel-preset-expo'],
  plugins: [require.resolve('../dynamicImport')],
  babelrc: false,
  configFile: false,
  caller: { name: 'metro', bundler: 'metro', platform: 'android', engine: 'hermes' },
}

module.exports = {
  preset: 'jest-expo/android',
  rootDir: '../../..',
  testMatch: ['<rootDir>/scripts/jest/phone/*.test.tsx'],
  setupFiles: [...preset.setupFiles, '<rootDir>/scripts/jest/phone/modules.js'],
  transform: { '\\.[cm]?[jt]sx?$': ['babel-jest', babel] },
  transformIgnorePatterns: [],
  // The app itself never ends.
  forceExit: true,
  moduleNameMapper: {
    '\\.(webp|png|ttf)$': '<rootDir>/scripts/jest/phone/asset.js',
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@editions$': '<rootDir>/editions/index.ts',
  },
}
