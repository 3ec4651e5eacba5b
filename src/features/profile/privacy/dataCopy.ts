import type { DataKind, DownloadDataRequest } from '@/data/records/profile/privacy'
import { formatDate, wibNow } from '@/helpers/dates'

export const DAY = 'YYYY-MM-DD'

export interface DateRangeOption {
  label: string
  /** Months back from today; `OWN_RANGE` for days of one's own choice. */
  value: number
}

export const OWN_RANGE = -1

export const DEFAULT_LIST_OPTIONS: DateRangeOption[] = [
  { label: '12 Bulan Terakhir', value: 12 },
  { label: '6 Bulan Terakhir', value: 6 },
  { label: '3 Bulan Terakhir', value: 3 },
  { label: '1 Bulan Terakhir', value: 1 },
  { label: 'Pilih Tanggal Sendiri', value: OWN_RANGE },
]

export interface HistoryDateSelection {
  selectedOption?: DateRangeOption
  /** As "2026-12-22". */
  startDate: string
  endDate: string
}

/** Whichever way round the days were chosen. */
export const inOrder = (one: string, other: string) => {
  const [startDate, endDate] = one > other ? [other, one] : [one, other]
  return { startDate, endDate }
}

/** The days that a choice stands for. A day that the earlier month lacks falls into the month after it. */
export function selectedRange(selection: HistoryDateSelection, today = wibNow()): HistoryDateSelection {
  const months = selection.selectedOption?.value ?? OWN_RANGE
  if (months === OWN_RANGE) return selection
  const start = new Date(today.getFullYear(), today.getMonth() - months, today.getDate())
  return { ...selection, startDate: formatDate(start, DAY), endDate: formatDate(today, DAY) }
}

/** One kind of data that is asked for, as the pages of this road hand it on. */
export interface DownloadDataChoice {
  item: { code: DataKind; title: string; subtitle: string; from?: string; to?: string }
}

declare module '@/data/store/userFlow' {
  interface UserFlow {
    downloadData?: DownloadDataChoice[]
  }
}

export const DATA_KINDS: DownloadDataChoice['item'][] = [
  { code: 'profile', title: 'Profil', subtitle: 'Data diri, kontak dan alamat kamu' },
  { code: 'h1', title: 'Pembelian Motor', subtitle: 'Riwayat pemesanan dan pembelian motor' },
  { code: 'h2', title: 'Servis Motor', subtitle: 'Riwayat booking dan servis di bengkel' },
  { code: 'h3', title: 'Sparepart & Apparel', subtitle: 'Riwayat pesanan sparepart dan apparel' },
]

/** The request names every kind, asked for or not. */
export function downloadRequest(choices: DownloadDataChoice[]): DownloadDataRequest {
  const scope = (code: DataKind) => {
    const chosen = choices.find(({ item }) => item.code === code)?.item
    const dates = code === 'profile' ? undefined : chosen
    return {
      execute: Boolean(chosen),
      range_date_code: null,
      start_date: dates?.from ?? null,
      end_date: dates?.to ?? null,
    }
  }
  return { profile: scope('profile'), h1: scope('h1'), h2: scope('h2'), h3: scope('h3') }
}
