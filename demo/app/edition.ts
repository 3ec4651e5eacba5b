import { type Edition, edition, editions, type MdConfig } from '@editions'
import { state } from '../server/state'

/** The edition that is asking: each request names its dealer. */
export function editionOf(headers: Headers): Edition {
  const dealer = headers.get('identity-key')?.split('-')[1]
  return Object.values(editions).find(({ MDID }) => MDID === dealer) ?? edition
}

/** What the asking dealer offers: as its edition says, and as a scenario has changed it. */
export const mdConfigOf = (headers: Headers): MdConfig => ({
  ...editionOf(headers).mdConfig,
  ...state.config.mdConfig,
})
