import { randomBytes } from 'node:crypto'
import { ownAddress } from '../server/addresses'
import { remember } from '../server/state'
import type { Person } from '../world/people'
import type { VelmoEvent } from './programme'

/** The form of a partner that runs events of its own, as one person opens it for one event. */
export interface PartnerForm {
  /** Part of its address: nobody can guess another person's. */
  key: string
  person: number
  event: number
  /** Opened with the code at the entrance: whoever sends it has come. */
  isAtEntrance: boolean
  /** Once it was sent. */
  sent?: { name: string; city: string; refusal?: string }
}

export const memory = remember({
  partnerForms: (): PartnerForm[] => [],
})

/** Where the person registers with the partner, at home or at the entrance. */
export function partnerForm(user: Person, event: VelmoEvent, isAtEntrance = false): string {
  const isMeant = (known: PartnerForm) =>
    known.person === user.id && known.event === event.id && known.isAtEntrance === isAtEntrance
  let form = memory.partnerForms.find(isMeant)
  if (!form) {
    form = { key: randomBytes(12).toString('hex'), person: user.id, event: event.id, isAtEntrance }
    memory.partnerForms.push(form)
  }
  return ownAddress(`/pages/event-form?key=${form.key}`)
}
