import { type Edition, edition, editions, type MdConfig } from '@editions'
import { state } from '../server/state'

/** The edition that is asking: each request names its dealer. */
export function editionOf(headers: Headers): Edition {
  const dealer = headers.get('identity-key')?.split('-')[1]
  return Object.values(editions).find(({ MDID }) => MDID === dealer) ?? edition
}

/** What a dealer offers: as its edition says, and as a scenario has changed it. Without one it is this backend's own. */
export const offersOf = ({ mdConfig } = edition): MdConfig => ({ ...mdConfig, ...state.config.mdConfig })

export const mdConfigOf = (headers: Headers) => offersOf(editionOf(headers))
