import { files, type UploadFile } from '@/device/storage/files'

/** A form that holds the picture; callers append what else goes along. */
export async function createFormData(picture: UploadFile, field = 'file'): Promise<FormData> {
  const form = new FormData()
  await files.appendTo(form, field, picture)
  return form
}
