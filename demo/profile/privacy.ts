import type { profileEndpoints } from '@/data/endpoints/profile'
import type { DataKind } from '@/data/records/profile/privacy'
import { PRIVACY_HISTORY, PRIVACY_VERSION } from '../app/privacyNotice'
import { sendMessage } from '../outside/outbox'
import { isRecord, text } from '../server/checks'
import { handlers, open, refuse } from '../server/define'
import { dayIn, isDay } from '../world/days'

const KINDS: Record<DataKind, string> = {
  profile: 'profil',
  h1: 'pembelian motor',
  h2: 'servis motor',
  h3: 'sparepart dan apparel',
}

/** What is asked for of one kind, in words; nothing when it isn't. */
function askedFor(scope: unknown, kind: DataKind): string[] {
  if (!isRecord(scope) || scope.execute !== true) return []
  const { start_date: start, end_date: end } = scope
  if (kind === 'profile' || (!start && !end)) return [KINDS[kind]]
  if (!isDay(start) || !isDay(end) || start > end || end > dayIn(1)) throw refuse('Rentang tanggal tidak valid')
  return [`${KINDS[kind]} (${start} s.d. ${end})`]
}

export const privacyHandlers = handlers<typeof profileEndpoints>()({
  agreePrivacyPolicy: ({ user, body }) => {
    const version = text(body.tnc_version)
    if (version !== PRIVACY_VERSION) throw refuse('Pemberitahuan privasi sudah diperbarui, silakan baca kembali')
    user.agreedVersion = version
    return null
  },
  getPrivacyPolicyHistory: open(() =>
    PRIVACY_HISTORY.map(({ version, created_at, description }) => ({ id: version, created_at, description })),
  ),

  downloadData: ({ user, body }) => {
    if (!user.emailVerified) throw refuse('Verifikasi email kamu terlebih dahulu')
    const wanted = (Object.keys(KINDS) as DataKind[]).flatMap((kind) => askedFor(body[kind], kind))
    if (!wanted.length) throw refuse('Pilih data yang ingin kamu download')
    sendMessage({
      channel: 'email',
      to: user.email,
      subject: 'Permintaan salinan data kamu',
      text: `Halo ${user.name}, kami menyiapkan salinan data ${wanted.join(', ')}. Kamu menerimanya paling lambat 3 hari lagi.`,
    })
    return null
  },
})
