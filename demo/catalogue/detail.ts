import type { catalogueEndpoints } from '@/data/endpoints/catalogue'
import { ORDER_CANCELLED, ORDER_DONE } from '../activity/orders'
import { handlers, refuse } from '../server/define'
import { scenario, state } from '../server/state'
import { ARTICLES, articlePicture, priceToday } from '../shop/articles'
import { PEOPLE, type Person } from '../world/people'
import { variantById } from './motorcycles'

/** Motorcycles that one person may have on order at the same time. */
const MOST = 3

const isOnItsWay = ({ transaction_status }: { transaction_status: number }) =>
  transaction_status !== ORDER_DONE && transaction_status !== ORDER_CANCELLED

/** Refuses a further motorcycle to somebody who still waits for others. */
export function ensureMayOrderMotor(person: Person) {
  const waiting = state.orders.filter(
    (order) => order.person === person.id && order.record.transaction_type === 'motorcycle' && isOnItsWay(order.record),
  )
  if (waiting.length < MOST) return
  const title = 'Maaf, kamu sudah mencapai batas order motor'
  const description = `Ada ${waiting.length} pesanan motor yang masih berjalan. Kamu bisa pesan lagi setelah salah satunya selesai.`
  throw refuse(title, { data: { title, description } })
}

scenario('motor-orders-full', 'Budi waits for as many motorcycles as one may have on order', (world) => {
  const waiting = world.orders.find(
    ({ person, record }) => person === PEOPLE.budi && record.transaction_type === 'motorcycle' && isOnItsWay(record),
  )
  if (waiting) for (let more = 1; more < MOST; more++) world.orders.push({ ...waiting, id: waiting.id + 50 + more })
})

export const detailHandlers = handlers<typeof catalogueEndpoints>()({
  catalogRecomendation: ({ query }) => {
    const { series, batteries } = variantById(query.variant_id)
    return ARTICLES.filter(({ fits, isElectric }) => fits.includes(series) && !(isElectric && !batteries))
      .slice(0, 8)
      .map((article) => ({
        id: article.id,
        type: article.kind,
        category: article.kind,
        name: article.name,
        price: priceToday(article),
        image: articlePicture(article),
      }))
  },

  validateOrderMotor: ({ user }) => {
    ensureMayOrderMotor(user)
    return null
  },
})
