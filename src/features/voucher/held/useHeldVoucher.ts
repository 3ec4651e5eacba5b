import { useState } from 'react'
import { RootNavigation } from '@/data/navigation/root'
import { alert, defaultError } from '@/data/popups'
import type { VoucherRecord } from '@/data/records/voucher'
import { begin } from '@/data/store'
import { Link } from '@/device/apps/links'
import { voucherGroup } from '@/helpers/enums'
import { dealRequests } from '../api/deals'
import { takeForOrder } from '../order/selectedVouchers'
import type { HeldVoucherParams } from '../params'
import { showClaimPopup, showVoucherCode } from '../popups'
import { domainOf, wayToUse } from '../rules/wayToUse'

/** What the button of a held voucher does, and whether the voucher was used up by it. */
export function useHeldVoucher(voucher: VoucherRecord, params: NonNullable<HeldVoucherParams>) {
  const [spent, setSpent] = useState<{ code?: string | null }>()
  const { inventory_id } = voucher
  const { code, link } = { ...voucher.voucher, ...spent }
  const isUsedUp = params.type === 'history' || Boolean(spent)

  const spend = async () => {
    const { data } = await dealRequests.spend(inventory_id ?? '')
    const answer = { code: data?.voucher?.code ?? code }
    setSpent(answer)
    return answer.code
  }

  const claimLink = async () => {
    if (!voucher.used_at) {
      try {
        await spend()
      } catch (error) {
        if (!link) return defaultError(error)
      }
    }
    if (link) Link.url(link)
  }

  const uses = {
    workshop: async () => {
      if (!inventory_id) return alert('Error', 'Inventory not found')
      await begin('motor')
      const { voucherType, voucherCategory_id } = params
      RootNavigation.navigate('ChooseMotor', {
        inventory_id,
        voucherType: voucherType ?? undefined,
        voucherCategory_id: voucherCategory_id ?? undefined,
      })
    },
    link: () => (link && isUsedUp ? Link.url(link) : showClaimPopup(claimLink)),
    order: () => takeForOrder(voucher, domainOf(voucher.type), voucherGroup.PRIVATE),
    wallet: () => spend().catch(defaultError),
    code: () => {
      if (code) return showVoucherCode(code, isUsedUp ? undefined : () => spend().catch(defaultError))
      return spend().then((given) => showVoucherCode(given ?? '-'), defaultError)
    },
  }
  return { use: uses[wayToUse(voucher)], isSpent: Boolean(spent) }
}
