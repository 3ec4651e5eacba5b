import type { ScreenNavigation } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { NavType } from '@/helpers/enums'
import { wayToPay } from '@/helpers/payments'
import { isUrl } from '@/helpers/texts'

/** Leads to where a payment that has just begun is made: the wallet's page, or the code. */
export function openPayment(navigation: ScreenNavigation, paymentType = '', url?: string | null) {
  const page = wayToPay(paymentType)?.page
  if (page === 'web' || url) {
    if (!url || !isUrl(url)) throw { message: 'Halaman pembayaran tidak dapat dibuka. Silakan coba lagi.' }
    navigation.navigate('OrvelPayContainer', { url, method: paymentType, backTo: 'HomecomingLanding' })
    return
  }
  if (page !== 'code') throw { message: 'Metode pembayaran tidak dikenal' }
  // Nothing of the finished registration stays beneath the payment.
  customNavigate(navigation, {
    navType: NavType.RESET,
    nextPage: ['Dashboard', 'HomecomingLanding', 'HomecomingQrisContainer'],
    customIndex: 2,
  })
}
