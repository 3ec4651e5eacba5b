import type { profileEndpoints } from '@/data/endpoints/profile'
import type { PersonalData, ProfileRecord } from '@/data/records/profile/profile'
import { cityList, provinceList } from '../location/operations'
import { walletOf } from '../outside/wallet'
import { allowAnonymous, handlers, refuse } from '../server/define'
import { saveUpload } from '../server/uploads'
import { MEMBER_CODE, type Person } from '../world/people'
import { balanceOf } from '../world/points'
import { villagesOf } from '../world/regions'
import { gainedThisYear, milesAndTierOf, TIERS, tierOf } from '../world/tiers'
import { addressHandlers } from './addresses'
import { emailHandlers } from './email'
import { isProfileComplete, placeName, profileAnswer, profileFormHandlers, profilePoints } from './form'
import { olderFormHandlers } from './olderForm'
import { privacyHandlers } from './privacy'
import { referralHandlers } from './referral'

/** Returns the signed-in person as every screen reads it. Points and tier come from the point entries. */
export function profileRecord(person: Person): ProfileRecord {
  const tier = tierOf(person.id)
  const point = balanceOf(person.id)
  const wallet = walletOf(person)
  return {
    id: person.id,
    name: person.name,
    email: person.email,
    phone_number: person.phone,
    avatar: person.avatar ?? null,
    referral_code: person.referralCode || undefined,
    is_email_verified: person.emailVerified ? 1 : 0,
    is_password_set: person.password ? 1 : 0,
    is_agree_tnc: Boolean(person.agreedVersion),
    agreed_tnc_version: person.agreedVersion,
    point,
    point_gain_year: gainedThisYear(person.id),
    coin: 0,
    rank: { id: tier + 1, level: TIERS[tier]?.name, position: tier + 1 },
    user_loyalty: { tier_name: TIERS[tier]?.name, kirava_miles: milesAndTierOf(person.id).miles, kirava_point: point },
    completed: { status: isProfileComplete(person) ? 1 : 0, point: profilePoints(person) },
    profile: personalData(person),
    socmed: person.socials.map(({ type, socialId, email }) => ({ type, social_media_id: socialId, email })),
    is_account_connect_orvelpay: wallet ? 1 : 0,
    account_orvelpay: { balance: wallet?.balance ?? 0 },
    qr_membership_value: MEMBER_CODE + person.id,
  }
}

function personalData(person: Person): PersonalData {
  const answer = (code: string) => profileAnswer(person, code)[0]
  return {
    id_number: answer('id_number'),
    address: answer('address'),
    village: placeName(person, 'village_code'),
    subdistrict: placeName(person, 'subdistrict_code'),
    city: placeName(person, 'city_code'),
    province: placeName(person, 'province_code'),
    subdistrict_code: answer('subdistrict_code'),
    city_code: answer('city_code'),
    province_code: answer('province_code'),
    dob: answer('dob'),
    wa_number: answer('wa_number'),
  }
}

export const profileHandlers = handlers<typeof profileEndpoints>()({
  ...addressHandlers,
  ...profileFormHandlers,
  ...olderFormHandlers,
  ...emailHandlers,
  ...privacyHandlers,
  ...referralHandlers,

  getProfile: ({ user }) => profileRecord(user),

  changeAvatar: async ({ user, body }) => {
    if (!(body.file instanceof Blob && body.file.type.startsWith('image/'))) throw refuse('invalid format')
    user.avatar = await saveUpload(body.file)
    return user.avatar
  },

  getProvince: allowAnonymous(provinceList),
  getCityByProvince: allowAnonymous(({ query }) => cityList(query.province_code)),
  getVillageByDistrict: allowAnonymous(({ suffix }) => villagesOf(suffix[0] ?? '')),
})
