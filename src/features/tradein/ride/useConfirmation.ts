import { useRef, useState } from 'react'
import { blocking } from '@/data/blocking'
import { getMotorCatalog } from '@/data/motorCatalog'
import { createMotorOrder } from '@/data/motorOrder'
import { checkReferralCode } from '@/data/motorOrdering'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { store, useAppSelector } from '@/data/store'
import { profileSelector } from '@/data/store/selectors'
import { normalizeBoolean } from '@/helpers/params'
import { isJorfJourney } from '../journey'
import { canBook, isHandedOver, type RideForm } from './confirmation'
import { beginApplication, book, changeMotor } from './outcomes'
import { getRidingTest, today, useRidingTest } from './ridingTest'

const UNKNOWN_CODE = 'Kode referral tidak ditemukan'

interface Options {
  navigation: ScreenNavigation
  /** The way back here from the credit application. */
  routeName: string
  /** The test ride belongs to a dealer's event: no workshop, no shift, today. */
  eventId?: number | string
}

/** Everything that the confirmation of a test ride asks for, and what its button does. */
export function useConfirmation({ navigation, routeName, eventId }: Options) {
  const ride = useRidingTest()
  const isJorf = useAppSelector(({ jorfReducer }) => Boolean(jorfReducer.isJorfJourney))
  const config = useMdConfig()
  const terms = { isJorfOffered: normalizeBoolean(config.support_jorf?.isShow), isEvent: Boolean(eventId) }
  const offersReferral = normalizeBoolean(config.support_order_referral?.isShow ?? true)

  const [form, setForm] = useState<RideForm>(() => {
    const { name = '', phone_number = '', email = '' } = profileSelector.getProfileData(store.getState()) ?? {}
    const { jorf_referral_code = '' } = isJorf ? store.getState().jorfReducer.orderPayload : {}
    return {
      userName: name,
      userPhone: phone_number,
      email: email ?? '',
      notif: false,
      noted: '',
      referral: jorf_referral_code,
      paymentSelected: isJorf ? 'credit' : undefined,
      showPersonalForm: false,
    }
  })
  const set = (change: Partial<RideForm>) => setForm((old) => ({ ...old, ...change }))
  const [referralError, setReferralError] = useState<string>()
  const [disableNextBtn, setBusy] = useState(false)
  const isRunning = useRef(false)

  const createOrder = () => {
    const address = profileSelector.getProfileData(store.getState())?.profile?.address
    const { motor, color, qty, city, district, dp, tenor, torve, date, time } = getRidingTest()
    const isCredit = form.paymentSelected === 'credit'
    return createMotorOrder({
      motor: motor && { variant_id: motor.variant_id, city_id: motor.city_id ?? undefined },
      color,
      colorId: color?.color_id,
      qty,
      city,
      district,
      buyer: {
        name: form.userName,
        phone: form.userPhone,
        email: form.email,
        notify: form.notif,
        address: address ?? '',
      },
      note: form.noted,
      method: form.paymentSelected,
      dp: isCredit ? dp : null,
      tenor: isCredit ? tenor : null,
      voucher: store.getState().selectedVoucher,
      ride: terms.isEvent
        ? { torve_id: null, book_date: today(), shift: time?.shift }
        : { torve_id: torve?.id ?? null, book_date: date ?? undefined, shift: time?.shift },
      referral: form.referral,
      bundleIds: isJorf ? undefined : getMotorCatalog().bundleIds,
    })
  }

  const goBackToForm = () => {
    set({ showPersonalForm: true })
    navigation.navigate(routeName)
  }
  /** True when the way is free: there is no code, or somebody has it. */
  const hasGoodCode = async () => {
    if (!form.referral) return true
    const isKnown = await blocking(checkReferralCode)(form.referral)
    setReferralError(isKnown === false ? UNKNOWN_CODE : undefined)
    return isKnown === true
  }
  const handleOrderTestRide = async () => {
    if (isRunning.current) return
    isRunning.current = true
    setBusy(true)
    try {
      if (!(await hasGoodCode())) return
      const order = createOrder()
      if (isJorfJourney()) await changeMotor(navigation, order)
      else if (isHandedOver(form, terms)) await beginApplication(navigation, order, goBackToForm)
      else await blocking(book)(navigation, { ...order, address: order.address || '-' }, eventId)
    } catch {
      // The request has shown why. Everything is still there for another try.
    } finally {
      isRunning.current = false
      setBusy(false)
    }
  }

  return {
    ride,
    form,
    set,
    isJorf,
    isEvent: terms.isEvent,
    asksBuyer: Boolean(form.paymentSelected) && !isHandedOver(form, terms),
    showsReferral: !terms.isEvent && (isJorf || offersReferral),
    referralError,
    setReferral: (referral: string) => {
      setReferralError(undefined)
      set({ referral })
    },
    isReady: !disableNextBtn && canBook(form, ride, terms),
    handleOrderTestRide,
  }
}
export type Confirmation = ReturnType<typeof useConfirmation>
