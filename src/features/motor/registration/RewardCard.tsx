import type { RewardOffer } from '@/data/records/motor'
import { CardPromo } from '@/ui/CardPromo'

/** A voucher to choose. */
export const RewardCard = ({ offer, onPress }: { offer: RewardOffer; onPress: () => void }) => (
  <CardPromo
    title={offer.name}
    imgPromo={offer.image}
    vendor={offer.logo}
    expiryDate={offer.expired_at || '-'}
    btnText="Ambil"
    btnAction={onPress}
    actionCard={onPress}
  />
)
