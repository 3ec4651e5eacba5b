import { Directory, File, Paths } from 'expo-file-system'
import { base64Of, isAddress, nameFor, plainName, typeOf } from '@/device/storage/fileNames'
import { type FileEntry, NOT_GRANTED, type PickedPicture, type UploadFile } from '@/device/storage/files.types'

export { type FileEntry, NOT_GRANTED, type PickedPicture, type UploadFile }

async function cached(image: string, name: string): Promise<string> {
  if (image.startsWith('file:')) return image
  if (image.startsWith('data:') || !isAddress(image)) return files.writeCache(name, base64Of(image))
  const target = new File(Paths.cache, plainName(name))
  if (target.exists) target.delete()
  return (await File.downloadFileAsync(image, target)).uri
}

export const files = {
  cacheDirectory: Paths.cache.uri,
  documentDirectory: Paths.document.uri,

  list: async (directory: string): Promise<FileEntry[]> =>
    new Directory(directory).list().map((entry) => ({
      name: entry.name,
      path: entry.uri,
      isFile: entry instanceof File,
    })),
  readText: (address: string): Promise<string> => new File(address).text(),
  readBase64: (address: string): Promise<string> => new File(address).base64(),

  /** Writes Base64 into the cache directory and returns the address of the file. */
  async writeCache(name: string, content: string): Promise<string> {
    const file = new File(Paths.cache, plainName(name))
    if (!file.exists) file.create()
    file.write(content, { encoding: 'base64' })
    return file.uri
  },

  async remove(address: string): Promise<void> {
    const file = new File(address)
    if (file.exists) file.delete()
  },

  async clearCache(): Promise<void> {
    for (const entry of Paths.cache.list()) entry.delete()
  },

  /** Saves a picture (an address, or Base64) as a photo. Fails with `NOT_GRANTED` when the user refuses. */
  async saveImage(image: string, name: string): Promise<void> {
    const { Asset, requestPermissionsAsync } = await import('expo-media-library')
    const { granted } = await requestPermissionsAsync(true)
    if (!granted) throw new Error(NOT_GRANTED)
    await Asset.create(await cached(image, name))
  },

  /** Puts a picture or document into a form that is going to be uploaded. */
  async appendTo(form: FormData, field: string, file: UploadFile): Promise<void> {
    const type = file.type || typeOf(file.uri) || 'image/jpeg'
    // React Native reads the file itself when it is described like this.
    form.append(field, { uri: file.uri, name: nameFor(type, file.fileName), type } as unknown as Blob)
  },
}
