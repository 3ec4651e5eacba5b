import type { catalogueEndpoints } from '@/data/endpoints/catalogue'
import type { CatalogPromo } from '@/data/records/catalogue'
import { formatDate } from '@/helpers/dates'
import { homeCity } from '../location/operations'
import { handlers } from '../server/define'
import { lastDayOf } from '../world/days'
import type { Person } from '../world/people'
import { BUNDLES, bonusesOf, file } from './bundles'
import { listedMotor, variantById } from './motorcycles'

/** The programme that adds bonuses to motorcycles, with the prices of the person's own area. */
function programme(person: Person, limit: unknown): CatalogPromo[] {
  const city = homeCity(person)
  const area = city?.province.area ?? 1
  const end_date = lastDayOf(27)
  return [
    {
      name: 'Paket Spesial Velmo',
      end_date,
      promo_date: `s.d. ${formatDate(end_date, 'DD MMM YYYY')}`,
      images: {
        dashboard: file('bundling-dashboard'),
        detail: file('bundling-detail'),
        catalog_detail: file('bundling-strip'),
      },
      reference_id: area,
      city_id: Number(city?.code ?? 3171),
      info: {
        title: 'Syarat dan Ketentuan',
        description:
          '<ul><li>Bonus diberikan selama persediaan masih ada.</li><li>Satu paket untuk setiap pembelian satu motor.</li><li>Bonus diserahkan bersama motor di dealer.</li><li>Bonus tidak dapat ditukar dengan uang.</li></ul>',
      },
      items: Object.entries(BUNDLES)
        .slice(0, Number(limit) || undefined)
        .map(([id, { tag }]) => {
          const { name, photo = '', price = null, is_riding_test } = listedMotor(area, variantById(id))
          const bundle_items = bonusesOf(Number(id))
          return {
            id: Number(id),
            name,
            image: photo,
            price,
            tag,
            is_riding_test: is_riding_test ? 1 : 0,
            bundle_items,
          }
        }),
    },
  ]
}

export const promoHandlers = handlers<typeof catalogueEndpoints>()({
  getCatalogPromoBundleDashboard: ({ user, query }) => programme(user, query.limit),
  getCatalogPromoBundleDetail: ({ user, query }) => programme(user, query.limit),
})
