import { CommonActions, useNavigation } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { useUpdateSelectedBookingVoucherMutation } from '@/data/queries/bookings'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { voucherQueryKeys, vouchersChanged } from '@/data/queries/vouchers'
import type { BookingVoucherUpdate, VoucherRecord } from '@/data/records/voucher'
import { store } from '@/data/store'
import { useUserSelectedVouchers, voucherEntries } from '@/features/voucher'
import { voucherType } from '@/helpers/enums'
import { generateParamForH2 } from '@/helpers/records'
import type { VisitRecord } from '../api/visit'
import { canChangeVoucher, isNewFlow } from '../rules/booking'

/** How many vouchers the booking could have. The card does without the number where it can't be had. */
const useVoucherCount = (record?: VisitRecord) =>
  useQuery({
    queryKey: voucherQueryKeys.totalVoucher({ type: 'h2', params: { booking: record?.id, status: record?.status } }),
    queryFn: async () => {
      const question = generateParamForH2({ type: 'h2' }, store.getState().booking, record, true)
      const { data } = await FETCH.getTotalVoucherH2({ requestName: 'getTotalVoucherH2' }, question)
      return data?.voucher_count ?? 0
    },
    enabled: Boolean(record),
  }).data

interface Options {
  /** When the change takes place, in the backend's words. */
  state: BookingVoucherUpdate['booking_state']
  /** The page that the choice comes back to. */
  from: 'BookingDetail' | 'BookingFinish' | 'BookingCheckin'
}

/** The vouchers of a booking that exists: what they are, and the way to change them. */
export function useVisitVouchers(record: VisitRecord | undefined, { state, from }: Options) {
  const navigation = useNavigation()
  const config = useMdConfig()
  const vouchers = useUserSelectedVouchers()
  const totalVoucher = useVoucherCount(record)
  const update = useUpdateSelectedBookingVoucherMutation()
  const canChange = canChangeVoucher(record, config)
  const keepsOnServer = isNewFlow(config, record)

  const applyVoucherCallback = async (chosen: VoucherRecord[] = []) => {
    const voucher = voucherEntries(chosen)
    await update.mutateAsync({
      booking_state: state,
      booking_update: voucher.length ? 'update' : 'remove',
      booking_id: record?.id || record?.booking_id,
      voucher,
    })
    void vouchersChanged()
  }

  /** What the picker is opened with. In the older flow the choice waits on the phone for the check-in. */
  const pickerParams = {
    voucherType: voucherType.H2,
    bookingDate: record?.booking_detail?.date_book ?? null,
    isBookingCreated: true,
    ...(keepsOnServer && { navigateFrom: from, applyCallback: applyVoucherCallback }),
  }

  /** A single chosen voucher is shown at once, with the list beneath it. */
  const handleVoucher = (openDetail: boolean) => {
    const [voucherData, ...more] = vouchers
    const { voucherType: _type, ...shared } = pickerParams
    const detail = { name: 'BookingVoucherDetail', params: { ...shared, voucherData } }
    navigation.dispatch((root) => {
      const routes = [
        ...root.routes,
        { name: 'BookingVoucher', params: pickerParams },
        ...(openDetail && voucherData && !more.length ? [detail] : []),
      ]
      return CommonActions.reset({ ...root, routes, index: routes.length - 1 } as typeof root)
    })
  }

  return { state, vouchers, totalVoucher, canChange, pickerParams, applyVoucherCallback, handleVoucher }
}

export type VisitVouchers = ReturnType<typeof useVisitVouchers>
