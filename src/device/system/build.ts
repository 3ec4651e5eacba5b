import { API_URL, type Edition, edition, isOfTivaro } from '@editions'

export type { MdConfig } from '@editions'

type BuildConfig = Edition & { API_URL: string }

export const buildConfig: BuildConfig = { ...edition, API_URL }

export default buildConfig

export const isTivaro = isOfTivaro(buildConfig)

/** Which version of the app this is, as people read it. */
export const appVersioning = ({
  versionName,
  versionCode,
}: Pick<BuildConfig, 'versionName' | 'versionCode'> = buildConfig) => `Versi ${versionName} (${versionCode})`

/** Switches for developers; a released build has them all off. */
export const DEV: {
  name: string
  showConsole: { showUrl: boolean; showPostBody: boolean; showResponse: boolean }
  forceLogin: boolean
  token: string | null
  createLog: boolean
  initialRoute: string | null
} = {
  name: 'DEV',
  showConsole: { showUrl: false, showPostBody: false, showResponse: false },
  forceLogin: false,
  token: null,
  createLog: false,
  initialRoute: null,
}

/** Answers of operations that are marked as mocked, by their path. The demo backend answers them all, so none is. */
export const mockTable: Record<string, Record<string, unknown> | undefined> = {}
