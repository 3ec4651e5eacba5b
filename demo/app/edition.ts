import { type Edition, edition, editions } from '@editions'

/** The edition that is asking: each request names its dealer. */
export function editionOf(headers: Headers): Edition {
  const dealer = headers.get('identity-key')?.split('-')[1]
  return Object.values(editions).find(({ MDID }) => MDID === dealer) ?? edition
}
