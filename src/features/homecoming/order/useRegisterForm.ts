import { useEffect } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { useProfileFormQuery } from '@/data/queries/useProfile'
import { addYearDate, simStnkData } from '@/helpers/dates'
import type { PassengerFormParams, PassengerValues } from '../params'
import { choicesOf, passengerOf, passengerType, valuesOf } from '../rules/passenger'

/** What the form of one passenger needs. Its choices come from the profile's form. */
export function useRegisterForm({ navigation, route }: ScreenProps<PassengerFormParams | undefined>) {
  const { pageTitle, passengerIndex, isChild = false, ktpImageUri = '', formData, onSubmitForm } = route.params ?? {}
  const form = useProfileFormQuery()
  const choices = choicesOf(form.data?.data?.data?.form)
  const pType = passengerIndex === 2 ? passengerType.P2 : passengerType.P1
  useEffect(() => {
    if (!onSubmitForm) navigation.goBack()
  }, [onSubmitForm, navigation])

  return {
    headerOptions: { title: pageTitle, back: true, inverted: true, invertedBlackText: true },
    pType,
    isChild,
    ktpImageUri,
    choices,
    choicesQuery: form,
    initialValues: valuesOf(formData, choices),
    minDoBDate: addYearDate(-100),
    maxDoBDate: new Date(),
    minDate: new Date(),
    maxDate: addYearDate(5),
    simStnkData: simStnkData(),
    checkFormValidity: (form: { isSubmitting: boolean }) => form.isSubmitting,
    handleSubmit: (values: PassengerValues) =>
      onSubmitForm?.({ ...passengerOf(values, choices, { pType, isChild }), ktp_image_uri: ktpImageUri }),
  }
}

export type RegisterFormModel = ReturnType<typeof useRegisterForm>
