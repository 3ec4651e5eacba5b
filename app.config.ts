import type { ExpoConfig } from 'expo/config'

const config: ExpoConfig = {
  name: 'Rodana',
  slug: 'rodana',
  version: '6.4.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
}

export default config
