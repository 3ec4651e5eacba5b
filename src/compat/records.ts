import type { Reply } from '@/data/records/reply'

export type { OpeningSchedule } from '@/data/records/finder'
export type { RenewalContact } from '@/data/records/insurance'
export type { ContractServicePayment } from '@/data/records/packages'
export type { DownloadDataScope } from '@/data/records/profile/privacy'
export type { RatingTag } from '@/data/records/rating'
export type ResponseEnvelope<Data = unknown> = Reply<Data>
