/** The backend takes back seats that were held too long. */
export const isSeatsExpired = (message: string) => /kursi[\s\S]*(expired|habis)/i.test(message)

/** Why a checkout was refused. */
export function refusalText(error: unknown): string {
  const { data, message, msg } = (error ?? {}) as { data?: unknown; message?: unknown; msg?: unknown }
  const [first] = Array.isArray(data) ? data : [data]
  const told = typeof first === 'string' ? first : (first as { message?: unknown } | null | undefined)?.message
  return String(told || message || msg || 'Terjadi kesalahan sistem')
}
