import type { ServerFlag } from './profile'

/** The profile form, as the backend describes it: groups of questions, each worth points once all of it is answered. */
export interface ProfileProgressData {
  /** The groups in their order. An entry titled "success_page" only holds the content of the last confirmation. */
  profile: ProfileFormGroup[]
  is_completed?: boolean
  /** Answered part of the whole, 0 to 100. */
  precentage?: number
  /** What completing everything gives. */
  total_point?: number
  /** What completing everything has given, under either of its names. */
  total_point_success?: number
  total_pont_success?: number
}

export interface ProfileFormGroup {
  group_id: number | string
  title: string
  is_completed?: boolean
  point_value?: number
  forms?: ProfileFieldSpec[]
  success?: ProfileGroupSuccess
}

interface ProfileGroupSuccess {
  title?: string
  description?: string
  /** The address of a picture, or its name. */
  image?: string
  icon?: string
}

export interface ProfileFieldSpec {
  field_code: string
  label: string
  /** "TEXT", "SELECT", "RADIO", "CHECKBOX", "OPTIONS" or "DATE", in any letter case. */
  type: string
  is_mandatory?: boolean
  options?: ProfileFieldOption[] | null
  /** The stored answer: nothing, one text, or several. */
  value?: AnswerText[] | null
}

export type AnswerText = string | number | null

export interface ProfileFieldOption {
  label: string
  value: string | number
  /** Of a region: the lists of what lies in it ask for this. */
  id?: number | string
}

export interface ProfileProgressSaveBody {
  group_id: number | string
  forms: ProfileFieldAnswer[]
}

export interface ProfileFieldAnswer {
  value: unknown[]
  field_code: string
  label: string
  /** The field's type as it was received. */
  category: string
}

export type ProfileProgressSaved = Partial<
  Pick<ProfileProgressData, 'is_completed' | 'total_point_success' | 'total_pont_success'>
> & {
  profile?: Pick<ProfileFormGroup, 'is_completed'>[]
}

/** The older form: all questions in one list. */
export interface ProfileWithForm {
  id: number | string
  data: { form: ProfileFormItem[]; is_email_verified?: ServerFlag }
}

export interface ProfileFormItem {
  param: string
  text: string
  value: ProfileOption[] | { code?: string; name?: string; id?: number | string } | string | null
}

export interface ProfileOption {
  code: string
  name: string
  /** The person's present choice. */
  is_selected?: ServerFlag
}
