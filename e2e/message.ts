import type { Phone } from './harness'

/** A push message that opens this page over the present one. */
export const message = (phone: Phone, navigate: string, navigateParams: object) =>
  phone.backend('/demo/push', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ title: 'Kabar', body: 'Ada yang baru', data: { navigate, navigateParams } }),
  })
