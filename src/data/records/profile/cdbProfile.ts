import type { ServerFlag } from './profile'
import type { ProfileOption } from './profileForm'

export interface CdbPlace {
  name: string
  code: string
  id?: number | string
}

type Choices =
  | 'education'
  | 'gender'
  | 'hobby'
  | 'occupation'
  | 'monthly_expenditure'
  | 'mobile_provider_status'
  | 'social_media_type'
  | 'last_motorcycle_type'
  | 'marital_status'
  | 'religion'
  | 'house_status'

type Texts =
  | 'name'
  | 'phone_number'
  | 'address'
  | 'whatsapp_number'
  | 'email'
  | 'nik'
  | 'social_media_name'
  | 'dob'
  | 'sim_exp_date'

type Places = 'province' | 'city' | 'subdistrict' | 'village' | 'occupation_province' | 'occupation_city'

/** What the dealers' customer database knows of a buyer. Of each choice it lists all options. */
export type CdbProfileRecord = Partial<
  Record<Texts, string | null> & Record<Places, CdbPlace | null> & Record<Choices, ProfileOption[]>
> & { is_subscribe?: ServerFlag }
