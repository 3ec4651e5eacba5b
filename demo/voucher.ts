import type { catalogueEndpoints } from '@/data/endpoints/catalogue'
import type { membershipEndpoints } from '@/data/endpoints/membership'
import type { shopEndpoints } from '@/data/endpoints/shop'
import type { visitEndpoints } from '@/data/endpoints/visit'
import type { voucherEndpoints } from '@/data/endpoints/voucher'
import type { VoucherQuestion } from '@/data/records/voucher'
import { normalizeBoolean } from '@/helpers/params'
import { isRecord, text } from './checks'
import { handlers, refuse, reply } from './define'
import { editionOf } from './edition'
import { hints } from './hints'
import type { Person } from './people'
import { checkPin } from './pin'
import { addPoints, balanceOf } from './points'
import { motorWithReward } from './rewards'
import { state } from './state'
import {
  DEAL_CATEGORIES,
  type Deal,
  dealById,
  dealRecord,
  dealsOf,
  dealsWithCode,
  PARTNERS,
  recommendedDeals,
} from './voucherCatalogue'
import { fittingVouchers, giveVoucher, ownVoucher, pastVouchers, spendVoucher, voucherRecord } from './voucherHeld'
import { HIDDEN_PROMOS, promosFor } from './voucherPromos'

const pageOf = <Row>(rows: Row[], page: unknown, limit: unknown): Row[] => {
  const size = Math.min(50, Math.max(1, Number(limit) || 10))
  const start = (Math.max(1, Number(page) || 1) - 1) * size
  return rows.slice(start, start + size)
}

const available = (deal: Deal | undefined): Deal => {
  if (!deal) throw refuse('Voucher sudah tidak tersedia')
  return deal
}

/** The deal in the person's hands; one of points becomes points at once. */
function take(person: Person, deal: Deal) {
  const isPoints = deal.type === 'point'
  if (isPoints) addPoints(person.id, deal.point_value ?? 0, deal.name)
  return giveVoucher(person, dealRecord(deal), {
    serves: deal.serves,
    ...(isPoints && { usedAt: new Date().toISOString() }),
  })
}

const asksPin = (headers: Headers) => {
  const { is_use_pin, pin_setting } = { ...editionOf(headers).mdConfig, ...state.config.mdConfig }
  return normalizeBoolean(is_use_pin) && normalizeBoolean(pin_setting?.pin_voucher)
}

/** How many vouchers and promos an order could use. */
const countFor =
  (type: string) =>
  ({ user, body }: { user: Person; body: VoucherQuestion }) => ({
    voucher_count:
      fittingVouchers(user, { ...body, type }).length +
      promosFor(type, { book_date: isRecord(body.data) ? body.data.purchase_date : undefined }).length,
  })

const catalogue = handlers<typeof voucherEndpoints>({
  getDeal: () => reply({ data: state.deals.length ? DEAL_CATEGORIES : [], deals: { data: dealsOf().slice(0, 10) } }),
  getDealOld: () =>
    DEAL_CATEGORIES.filter(({ type }) => type !== 'all' && type !== 'merchant').map(({ name, ...category }) => ({
      ...category,
      category: name,
    })),
  getDealRecommend: () => reply({ data: null, deals: { data: recommendedDeals().slice(0, 10) } }),
  getDealByCategoryId: ({ suffix }) => dealsOf({ category: suffix[0] }),
  getVoucherByCategoryId: ({ query }) =>
    pageOf(dealsOf({ category: query.category_id, partner: query.sub_category_id }), query.page, query.limit),
  getVoucherMerchant: ({ query }) => pageOf(dealsOf({ partner: query.id ?? 'none' }), query.page, query.limit),
  getVoucherBrand: ({ suffix }) => PARTNERS.filter(({ category_id }) => category_id === Number(suffix[0])),
  merchantGroup: () => ({ data: PARTNERS.map(({ id, name, image }) => ({ id, name, logo: image })) }),
  getVoucherDetail: ({ suffix }) => dealRecord(available(dealById(suffix[0]))),
})

const vouchers = handlers<typeof voucherEndpoints>({
  getVoucherInventory: ({ user, body }) =>
    reply({
      data: fittingVouchers(user, body).map(voucherRecord),
      isVoucherAvailable: motorWithReward(user) ? 1 : 0,
    }),
  getVoucherHistory: ({ user }) => pastVouchers(user).map(voucherRecord),

  redeemWithPoints: ({ user, body, headers }) => {
    const deal = available(dealById(body.item_id))
    if (deal.takenWith) throw refuse('Voucher ini hanya untuk pemegang kode')
    if (asksPin(headers)) checkPin(user, body.pin, 'voucher')
    const price = deal.point ?? 0
    if (balanceOf(user.id) < price) throw refuse('Poin kamu tidak cukup untuk ditukarkan')
    addPoints(user.id, -price, `Tukar ${deal.name}`)
    return voucherRecord(take(user, deal))
  },

  searchDeal: ({ user, body }) => {
    const deals = dealsWithCode(text(body.code)).filter((deal) => !hasTaken(user, deal))
    return reply({ data: null, deals: { data: deals.map(dealRecord) } })
  },
  redeemDealCode: ({ user, body }) => {
    const deal = available(dealsWithCode(text(body.code)).find(({ id }) => id === Number(body.item_id)))
    if (hasTaken(user, deal)) throw refuse('Kode ini sudah kamu gunakan')
    const voucher = take(user, deal)
    // The voucher's fields stand beside `data`, where its own state has no place.
    const { status: _, ...fields } = voucherRecord(voucher)
    return reply({ ...fields, data: null, inventory: { type: voucher.serves ?? 'general' } })
  },
  redeemManual: ({ user, body }) => {
    const voucher = ownVoucher(user, body.inventory_id)
    spendVoucher(voucher)
    return voucherRecord(voucher)
  },
})

hints('Voucher codes', () => [
  ...state.deals.flatMap(({ takenWith, name }) => (takenWith ? [{ value: takenWith, about: name }] : [])),
  ...HIDDEN_PROMOS.map(({ code, name, serves }) => ({ value: code, about: `${name}, in the picker of ${serves}` })),
])

const hasTaken = (person: Person, deal: Deal) =>
  state.vouchers.some(({ person: holder, content }) => holder === person.id && content.id === deal.id)

const orders = {
  ...handlers<typeof visitEndpoints>({
    getAvailPromo: ({ suffix, body }) => promosFor(suffix[0], body),
    getTotalVoucherH2: countFor('h2'),
  }),
  ...handlers<typeof catalogueEndpoints>({ getTotalVoucherH1: countFor('h1') }),
  ...handlers<typeof shopEndpoints>({ getTotalVoucherH3: countFor('h3') }),
  ...handlers<typeof membershipEndpoints>({
    getPointRecommended: ({ query }) =>
      reply({ data: null, deals: { data: pageOf(recommendedDeals(), query.page, query.limit) } }),
  }),
}

export const voucherHandlers = { ...catalogue, ...vouchers, ...orders }
