import type { ServerFlag } from '@/data/records/profile/profile'

/** A campaign of several missions with one reward at its end. */
export interface PromoQuest {
  id: number
  title?: string
  /** Three times as wide as high: a web address, or a name of the picture list. */
  image?: string
  reward_text?: string
  end_date?: string
  is_expired?: ServerFlag
  total_quest_activity_completed: number
  total_quest_activity: number
}

export interface PromoQuestMission {
  id: number
  title?: string
  is_completed?: ServerFlag
  /** Where the mission is done; the parameters may come as JSON text. */
  navigationPayload?: { navigate?: string; navigateParams?: Record<string, unknown> | string | null } | null
}

export interface PromoQuestDetail extends PromoQuest {
  description?: string
  /** "point", or else a voucher: the deal below. */
  reward_type?: string
  deal_id?: number | null
  /** Every mission is done. */
  is_main_quest_complete?: ServerFlag
  is_reward_claim?: ServerFlag
  quest_activity?: PromoQuestMission[]
  /** Markup. */
  tnc?: string
}
