import type { EventPlacedOrder, EventTicketType } from '@/data/records/events'

/** The order as it was placed. What the backend doesn't say of it is as it was chosen. */
export function placedOrder(
  { id, name, price }: EventTicketType,
  quantity: number,
  answer: Partial<EventPlacedOrder> | null,
): EventPlacedOrder {
  const ticket = { name, price: price ?? 0, amount: quantity, ...answer?.ticket, id }
  const { total_price = ticket.price * ticket.amount } = answer?.ticket ?? {}
  return {
    is_paid_event: total_price > 0 ? 1 : 0,
    ...answer,
    ticket: { ...ticket, total_price },
    visitors: Array.from({ length: ticket.amount }, (_, at) => answer?.visitors?.[at] ?? {}),
  }
}
