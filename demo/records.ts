import type { recordsEndpoints } from '@/data/endpoints/records'
import { formatDate } from '@/helpers/dates'
import { handlers, refuse, reply } from './define'
import { registeredMotor } from './garage'
import { type Model, modelById, motorPicture, type Paint } from './models'
import { PEOPLE, personById } from './people'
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
}

/** A motorcycle that is to move to another account; both people see it until it is answered. */
export interface MotorTransfer {
  id: number
  motor: number
  from: number
  to: number
  status: 'Menunggu' | 'Diterima' | 'Ditolak'
}

declare module './state' {
  interface State {
    motorOrders: MotorOrder[]
    transfers: MotorTransfer[]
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
  },
])
part('transfers', () => [])

export const recordsHandlers = handlers<typeof recordsEndpoints>({
  getDashboardTrackingOrder: ({ user }) =>
    state.motorOrders
      // Once the motorcycle is registered, its owner needs no order any more.
      .filter(({ buyer, engine }) => buyer === user.id && !(engine && registeredMotor(engine)))
      .map(({ id, engine, model, paint, status, delivery }) => ({
        transaction_id: id,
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

  getTransferMotor: ({ user }) => {
    const waiting = state.transfers.filter(({ status }) => status === 'Menunggu')
    const record = ({ id, motor, status, from, to }: MotorTransfer) => {
      const model = state.motors.find((known) => known.id === motor)?.model
      const name = (person: number) => ({ name: personById(person)?.name ?? '' })
      return { id, status, type: model?.name, series: model?.series, prev_user: name(from), new_user: name(to) }
    }
    return reply({
      data: null,
      approval: waiting.filter(({ from }) => from === user.id).map(record),
      request: waiting.filter(({ to }) => to === user.id).map(record),
    })
  },
})
