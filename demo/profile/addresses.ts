import type { profileEndpoints } from '@/data/endpoints/profile'
import type { UserAddress } from '@/data/records/profile/profile'
import { normalizeLatLng } from '@/helpers/numbers'
import { required, text } from '../server/checks'
import { handlers, refuse } from '../server/define'
import { newId, part, state } from '../server/state'
import { PEOPLE } from '../world/people'

declare module '../server/state' {
  interface State {
    /** By their owner's id. */
    addresses: Map<number, UserAddress[]>
  }
}

part(
  'addresses',
  () =>
    new Map([
      [
        PEOPLE.budi,
        [
          {
            id: 8101,
            label: 'Rumah',
            customer_address: 'Jl. Cempaka Putih Tengah No. 14, Jakarta Pusat',
            customer_address_notes: 'Pagar hijau',
            address_lat: '-6.1779',
            address_long: '106.8711',
            is_primary: 1,
          },
          {
            id: 8102,
            label: 'Kantor',
            customer_address: 'Jl. Jenderal Sudirman Kav. 52, Jakarta Selatan',
            customer_address_notes: '',
            address_lat: '-6.2254',
            address_long: '106.8084',
            is_primary: 0,
          },
        ],
      ],
      [
        PEOPLE.dewi,
        [
          {
            id: 8103,
            label: 'Rumah',
            customer_address: 'Jl. Riau No. 88, Bandung',
            customer_address_notes: '',
            address_lat: '-6.9068',
            address_long: '107.6211',
            is_primary: 1,
          },
        ],
      ],
    ]),
)

export const addressHandlers = handlers<typeof profileEndpoints>()({
  userAddressList: ({ user }) => state.addresses.get(user.id) ?? [],

  saveUserAddress: ({ user, body }) => {
    const [latitude, longitude] = [normalizeLatLng(body.address_lat), normalizeLatLng(body.address_long)]
    if (!latitude || !longitude) throw refuse('Pilih titik lokasi alamat')
    const saved = state.addresses.get(user.id) ?? []
    const label = required(body.label, 'label alamat')
    const isSame = (known: UserAddress) =>
      known.label === label && known.address_lat === String(latitude) && known.address_long === String(longitude)
    const earlier = saved.find(isSame)
    const address = {
      id: earlier?.id ?? newId(),
      label,
      customer_address: required(body.customer_address, 'alamat', 400),
      customer_address_notes: text(body.customer_address_notes, 200),
      address_lat: String(latitude),
      address_long: String(longitude),
      is_primary: earlier?.is_primary ?? 0,
    }
    state.addresses.set(user.id, [...saved.filter((known) => known !== earlier), address])
  },
})
