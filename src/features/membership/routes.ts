import { feature, screen } from '@/data/navigation/feature'

export const membershipFeature = feature(() => import('./screens'), {
  TierMembership: screen(),
  TierMembershipOld: screen(),
  MembershipBenefit: screen(),
  PointHistory: screen(),
  TierDetail: screen(),
  OrvelPayContainer: screen({ internal: true }),
  OrvelpayHistoryDetail: screen(),
  KiravaPointHelp: screen(),
  PointExpired: screen(),
  StarterTierMembership: screen(),
  PointLanding: screen(),
})
