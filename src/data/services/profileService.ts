import { type Content, FETCH } from '@/data/fetch'
import { createFormData } from '@/data/request/formData'
import { found } from './answer'

export const profileService = {
  get: () => found(FETCH.getProfile({ requestName: 'profile', saveToredux: true })),
  getWithForm: () => FETCH.getProfileWithFormV2({ requestName: 'profileWithForm', saveToredux: true }),
  getPointConvert: () => found(FETCH.getPointConvert()),
  getProfileProgressForm: () => FETCH.profileProgressForm(),
  saveProfileProgressForm: (body: Content<'saveProfileProgress'>) => FETCH.saveProfileProgress({}, body),
  changeAvatar: async (picture: Parameters<typeof createFormData>[0]) =>
    FETCH.changeAvatar({ showLoading: true }, await createFormData(picture)),
}
