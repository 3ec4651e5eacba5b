import { html } from 'hono/html'
import type { eventsEndpoints } from '@/data/endpoints/events'
import { isPhone, isRecord, phone, required, text } from './checks'
import { handlers, refuse, reply } from './define'
import { eventRecord, isOver, isPaid, knownEvent, type VelmoEvent } from './eventsCalendar'
import { ordersOf, settle, type TicketOrder } from './eventsOrders'
import { page, pages } from './pages'
import type { Person } from './people'
import { newId, part, state } from './state'

/** What was sent from a partner's form, and is not anybody's yet. */
interface PartnerForm {
  name: string
  city: string
}

declare module './state' {
  interface State {
    partnerForms: PartnerForm[]
  }
}

part('partnerForms', () => [])

interface Guest {
  name: string
  phone: string
  email: string
}

/** A place at an event without a purchase, for the person or a friend. */
function register(user: Person, event: VelmoEvent, guest: Guest, rides: number[] = []): TicketOrder {
  if (isOver(event)) throw refuse('Event ini sudah selesai', { title: 'Event Sudah Selesai' })
  const ticket = event.tickets.find(({ price }) => price === 0)
  if (isPaid(event) || !ticket) throw refuse('Event ini membutuhkan tiket berbayar')
  const isThere = ({ event: known, status, visitors }: TicketOrder) =>
    known === event.id &&
    status === 'held' &&
    visitors.some(({ name, phone }) => name === guest.name && phone === guest.phone)
  if (ordersOf(user).some(isThere)) throw refuse(`${guest.name} sudah terdaftar di event ini`)
  if (!ticket.left) throw refuse('Kuota event ini sudah habis')
  ticket.left--
  const order: TicketOrder = {
    id: newId(),
    person: user.id,
    event: event.id,
    ticket: ticket.id,
    amount: 1,
    price: 0,
    status: 'held',
    until: 0,
    visitors: [{ ...guest, idNumber: '', born: '', code: '' }],
    rides,
    ridden: [],
  }
  settle(order)
  state.ticketOrders.push(order)
  return order
}

export const eventRegistrationHandlers = handlers<typeof eventsEndpoints>({
  setEventRegistration: ({ user, body }) => {
    const event = knownEvent(body.event_id)
    if (event.link) throw refuse('Pendaftaran event ini ada di halaman penyelenggara')
    const guest = {
      name: required(body.name, 'Nama Lengkap', 30),
      phone: phone(body.phone_number),
      email: text(body.email, 50),
    }
    if (!isPhone(guest.phone)) throw refuse('Nomor handphone tidak valid')
    const chosen = Array.isArray(body.riding_test_motorcycle) ? body.riding_test_motorcycle : []
    const rides = event.rides.filter((code) => chosen.some((motor) => isRecord(motor) && Number(motor.id) === code))
    return { event_registration_id: register(user, event, guest, rides).id }
  },

  getDetailUserRegisteredEvent: ({ user, query }) => {
    const event = knownEvent(query.event_id)
    const form = state.partnerForms.pop()
    if (!form) throw refuse('Pendaftaran kamu belum kami terima', { title: 'Pendaftaran Gagal' })
    const guest = { name: form.name, phone: user.phone, email: user.email }
    register(user, event, guest)
    const { name: event_name, start_date, end_date, start_time, end_time, location } = eventRecord(event)
    const data = { event_name, start_date, end_date, start_time, end_time, location }
    return reply({
      title: 'Pendaftaran Berhasil',
      msg: `Sampai jumpa di ${event.name}`,
      data: { ...data, name: guest.name, phone_number: guest.phone, email: guest.email, domicile: form.city },
    })
  },
})

/** The form of a partner that runs events of its own; whoever has sent it lands on the page below. */
pages.get('/event-form', (c) =>
  page(
    c,
    'Daftar Event',
    html`<form action="/pages/event-registered">
      <p><input name="name" placeholder="Nama lengkap" required /></p>
      <p><input name="city" placeholder="Domisili" required /></p>
      <button>Daftar</button>
    </form>`,
  ),
)

pages.get('/event-registered', (c) => {
  state.partnerForms.push({ name: text(c.req.query('name'), 30), city: text(c.req.query('city'), 50) })
  return page(c, 'Terima kasih', html`<p>Pendaftaran kamu sudah kami terima.</p>`)
})
