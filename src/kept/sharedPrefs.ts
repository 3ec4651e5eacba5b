import { Directory, File, Paths } from 'expo-file-system'
import { Platform } from 'react-native'
import { getAppStorePath, getPathDirByMatchName, xlmStringToJson } from './singleHelpers'

/*
 * Reads the file in which Android keeps the app's shared preferences, to look into a phone that misbehaves. A browser has
 * none: every list is empty there.
 */

type Entry = Directory | File

const list = (directory: string): Entry[] => (Platform.OS === 'web' ? [] : new Directory(directory).list())

export const getDirLists = async (): Promise<Entry[]> => list(getAppStorePath(Paths.document.uri))

export const getSharedPrefsDir = async (): Promise<Entry | undefined> =>
  getPathDirByMatchName(await getDirLists(), 'shared_prefs')

export async function getSharedPrefsFileList(): Promise<Entry[] | undefined> {
  const directory = await getSharedPrefsDir()
  return directory ? list(directory.uri) : undefined
}

export const getSharedPrefsFile = async (): Promise<Entry | undefined> =>
  getPathDirByMatchName((await getSharedPrefsFileList()) ?? [], 'SHARED_PREF')

export async function getSharedPrefsFileContent(): Promise<string | undefined> {
  const file = await getSharedPrefsFile()
  return file instanceof File ? file.text() : undefined
}

export const getSharedPrefsData = async () => xlmStringToJson((await getSharedPrefsFileContent()) ?? '')
