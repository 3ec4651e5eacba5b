import type { ServerFlag } from './profile/profile'

type Id = number | string

/** Where a notification leads. */
export interface InboxTarget {
  /** A route name; without it the notification is only read. */
  navigate?: string
  navigateParams?: Record<string, unknown> | string | null
  /** "dp": about a down payment. */
  type?: string
  [key: string]: unknown
}

export interface InboxItem {
  info: {
    id?: Id
    title?: string | null
    content?: string | null
    created_at?: string
    is_read?: ServerFlag
  }
  navigationPayload?: InboxTarget | null
}

export interface InboxPage {
  data?: InboxItem[]
  /** All items of the category. */
  total?: number
  per_page?: number
}

/** A text of the backend that a notification leads to. */
export interface InboxContent {
  title?: string
  content?: string
}

/** A short article of the tips and tricks. */
export interface TipRecord {
  title?: string
  banner?: string
  desc?: string
  short_desc?: string
  popup_id?: Id
}

export interface NewsCategoryRecord {
  /** "ALL" is the category of all articles. */
  id: Id
  name: string
  icon?: string
}

export interface NewsRecord {
  id: Id
  title?: string
  image?: string
  category?: Pick<NewsCategoryRecord, 'id' | 'name'>
  created_at?: string
  description?: string
  source?: string | null
  is_trending?: ServerFlag
  title_button?: string | null
  navigateParams?: { action?: { name?: string; navigateParams?: Record<string, unknown> } } | null
}

export interface CommunitySocialLink {
  name?: string
  icon?: string
  link?: string
}

export interface CommunityRecord {
  id: number
  community_name?: string
  community_logo?: string
  region_name?: string
  community_description?: string
  formed_date_at?: string
  total_members?: number
  community_address?: string
  leader_name?: string
  /** The chairman's telephone number. */
  leader_info?: string
  meet_point?: string
  social_media?: CommunitySocialLink[] | null
}

export interface CommunityPage {
  data?: CommunityRecord[]
  current_page?: number
  last_page?: number
}

export interface CommunityFilterOption {
  /** 0: no restriction. */
  id: Id
  name: string
}

export interface TutorialTopic {
  id: Id
  name?: string
  description?: string
  image?: string
}

export interface TutorialStep {
  id?: Id
  image?: string | null
  description?: string
}

export interface TutorialContent {
  /** 1: a step a row; 2: two columns. */
  type_detail?: number
  tutorial_app_detail?: TutorialStep[]
}
