import { files } from '@/device/storage/files'
import type { FileEntry } from '@/device/storage/files.types'
import { getAppStorePath, getPathDirByMatchName, xlmStringToJson } from './singleHelpers'

/*
 * Reads the file in which Android keeps the app's shared preferences, to look into a phone that misbehaves. A browser has
 * none: every list is empty there.
 */

export const getDirLists = (): Promise<FileEntry[]> => files.list(getAppStorePath(files.documentDirectory))

export const getSharedPrefsDir = async (): Promise<FileEntry | undefined> =>
  getPathDirByMatchName(await getDirLists(), 'shared_prefs')

export async function getSharedPrefsFileList(): Promise<FileEntry[] | undefined> {
  const directory = await getSharedPrefsDir()
  return directory?.path ? files.list(directory.path) : undefined
}

export const getSharedPrefsFile = async (): Promise<FileEntry | undefined> =>
  getPathDirByMatchName((await getSharedPrefsFileList()) ?? [], 'SHARED_PREF')

export async function getSharedPrefsFileContent(): Promise<string | undefined> {
  const file = await getSharedPrefsFile()
  return file?.isFile ? files.readText(file.path) : undefined
}

export const getSharedPrefsData = async () => xlmStringToJson((await getSharedPrefsFileContent()) ?? '')
