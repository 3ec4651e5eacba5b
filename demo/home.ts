import type { homeEndpoints } from '@/data/endpoints/home'
import { handlers, open, refuse } from './define'
import { provinceList, saveDomicile } from './location'
import { PRIVACY_HISTORY } from './privacy'

export const homeHandlers = handlers<typeof homeEndpoints>({
  getAreaProvince: open(provinceList),

  geoLocationUpdate: ({ user, body }) => {
    saveDomicile(user, body.city_code || body.city_id)
    return null
  },

  /** The notice in force, or with `ver` an earlier one. */
  getPrivacyPolicyContent: open(({ query }) => {
    const notice = PRIVACY_HISTORY.find(({ version }) => version === query.ver) ?? PRIVACY_HISTORY[0]
    if (!notice) throw refuse('Pemberitahuan privasi tidak ditemukan')
    return { privacy_policy: notice.html, version: notice.version }
  }),
})
