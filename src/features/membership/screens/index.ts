export { Benefit as MembershipBenefit } from './Benefit'
export { MembershipLanding as TierMembership } from './MembershipLanding'
