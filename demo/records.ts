import type { recordsEndpoints } from '@/data/endpoints/records'
import { formatDate } from '@/helpers/dates'
import { handlers, refuse } from './define'
import { registeredMotor } from './garage'
import { type Model, modelById, motorPicture, type Paint } from './models'
import { PEOPLE } from './people'
import { historyHandlers } from './recordsHistory'
import { labelHandlers } from './recordsLabels'
import { transferHandlers } from './recordsTransfers'
import { ENGINES } from './sales'
import { part, state } from './state'

/** A new motorcycle that somebody ordered and that is on its way. */
export interface MotorOrder {
  id: string
  buyer: number
  model: Model
  paint: Paint
  status: string
  /** Known once the factory has assigned a motorcycle. */
  engine: string
  delivery: string
  /** Where its registration papers are. */
  papers?: { title: string; subtitle: string }
}

declare module './state' {
  interface State {
    motorOrders: MotorOrder[]
  }
}

/** Written out: the app shows it as it comes. */
const inDays = (days: number) => formatDate(new Date(Date.now() + days * 86_400_000), 'DD MMM YYYY')

part('motorOrders', () => [
  {
    id: 'SPK-240017',
    buyer: PEOPLE.budi,
    model: modelById(801) as Model,
    paint: 'white',
    status: 'Menunggu Pengiriman',
    engine: '',
    delivery: inDays(9),
  },
  {
    id: 'SPK-240021',
    buyer: PEOPLE.dewi,
    model: modelById(502) as Model,
    paint: 'red',
    status: 'Siap Diserahkan',
    engine: ENGINES.ordered,
    delivery: inDays(2),
    papers: { title: 'STNK sedang diproses', subtitle: 'Perkiraan selesai 14 hari kerja' },
  },
])

const trackingHandlers = handlers<typeof recordsEndpoints>({
  getDashboardTrackingOrder: ({ user }) =>
    state.motorOrders
      // Once the motorcycle is registered, its owner needs no order any more.
      .filter(({ buyer, engine }) => buyer === user.id && !(engine && registeredMotor(engine)))
      .map(({ id, engine, model, paint, status, delivery, papers }) => ({
        transaction_id: id,
        stnk_bpkb_status: papers,
        motor_detail: {
          engine_number: engine,
          motor_type: model.name,
          image: motorPicture(model, paint),
          order_status: status,
          estimated_delivery_date: delivery,
        },
      })),

  postTrackingMotorOffline: ({ user, body }) => {
    const isWanted = ({ id, buyer }: MotorOrder) =>
      buyer === user.id && (body.type === 'phonenumber' ? body.parameter === user.phone : id === body.parameter)
    const found = state.motorOrders.filter(isWanted)
    if (!found.length) throw refuse('Pesanan tidak ditemukan. Periksa kembali nomornya ya.')
    return found.map(({ id, engine, model, paint, status, delivery }) => ({
      spk_number: id,
      orders: [
        {
          motor_detail: {
            no_spk: id,
            engine_number: engine,
            motor_type: model.name,
            qty: 1,
            image: motorPicture(model, paint),
            color: { name: paint },
            order_status: status,
            transaction_type: 'motorcycle',
            estimated_delivery_date: delivery,
          },
        },
      ],
    }))
  },
})

export const recordsHandlers = { ...trackingHandlers, ...historyHandlers, ...transferHandlers, ...labelHandlers }
