import { actions } from './actions'
import { personById } from './people'
import { sendPush } from './push'
import { state } from './state'
import { changeTradeIn, type TradeIn } from './tradeinState'

const toHundredThousand = (price: number) => Math.round(price / 100_000) * 100_000

function offer(tradeIn: TradeIn, price: number, isFinal: boolean) {
  changeTradeIn(tradeIn, { status: 'offered', offer: toHundredThousand(price), isFinal })
  sendPush(
    {
      title: isFinal ? 'Penawaran terakhir untuk motor bekasmu' : 'Dealer sudah memberi penawaran',
      body: `Lihat harga ${tradeIn.model.name} kamu dan tentukan pilihanmu.`,
      data: { navigate: 'TradeIn_Offer', navigateParams: { id: tradeIn.order } },
    },
    { person: tradeIn.owner },
  )
}

const firstOffer = (tradeIn: TradeIn) => offer(tradeIn, (tradeIn.min + tradeIn.max) / 2, false)

export const finalOffer = (tradeIn: TradeIn) => offer(tradeIn, Math.max(tradeIn.offer ?? 0, tradeIn.max) * 1.02, true)

actions('Trade-ins at the dealer', () =>
  state.tradeIns
    .filter(({ status, isFinal }) => status === 'ordered' || (status === 'offered' && !isFinal))
    .map((tradeIn) => ({
      title: tradeIn.number,
      about: [personById(tradeIn.owner)?.name, tradeIn.model.name, `grade ${tradeIn.grade}`].join(' · '),
      actions: [
        tradeIn.status === 'ordered'
          ? { label: 'Make an offer', run: () => firstOffer(tradeIn) }
          : { label: 'Make the last offer', run: () => finalOffer(tradeIn) },
      ],
    })),
)
