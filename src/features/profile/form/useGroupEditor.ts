import { useState } from 'react'
import { useNavigation } from '@/data/navigation/useNavigation'
import { defaultError } from '@/data/popups'
import { afterModal, showModal } from '@/data/queue'
import type { ProfileFormGroup } from '@/data/records/profile/profileForm'
import type { Failure } from '@/data/records/reply'
import { loadingAction } from '@/data/store/actions'
import { hideToast, showToast } from '@/device/messages/toast'
import { useFormState } from '@/ui/fields/Form'
import { leaveProfile } from '../openProfile'
import { type GroupValues, initialValues } from './answers'
import { isUnwanted, refusedFields } from './refusal'

type Group = Pick<ProfileFormGroup, 'forms'>

interface Content {
  selectedProfileGroup?: Group
  /** Values beside the answers to the group's questions. */
  extraValues?: GroupValues
}

interface Detail extends Content {
  /** How it stands at this moment. */
  look: () => Promise<Content>
  submit: (values: GroupValues, group?: Group) => Promise<unknown>
  /** Where leaving leads, instead of one page back. */
  onLeave?: () => void
}

const valuesOf = ({ selectedProfileGroup, extraValues }: Content): GroupValues => ({
  ...initialValues(selectedProfileGroup ?? {}),
  ...extraValues,
})

/** The open group as it is read and edited: its form, saving it, and leaving it. */
export function useGroupEditor(detail: Detail, startsEditing = false) {
  const { look, submit, onLeave } = detail
  const navigation = useNavigation()
  const [editMode, setEditMode] = useState(startsEditing)
  const form = useFormState({
    initialValues: valuesOf(detail),
    keepsChanges: true,
    onSubmit: save,
  })

  function resetEdit() {
    form.resetForm()
    setEditMode(startsEditing)
  }

  async function save() {
    loadingAction.show()
    try {
      // What nobody touched here may have been changed on another phone meanwhile.
      const now = await look()
      form.renew(valuesOf(now))
      await submit(form.read().values, now.selectedProfileGroup)
      resetEdit()
    } catch (failure) {
      tell(failure as Failure)
    } finally {
      loadingAction.hide()
    }
  }

  function tell(failure: Failure) {
    const fields = refusedFields(failure)
    if (fields) {
      form.setErrors(fields)
      showToast({ text: INCOMPLETE, buttonText: 'OKE', duration: 5000 })
    } else if (isUnwanted(failure) && !failure.msg)
      showModal({
        title: 'Pembaruan data belum sesuai',
        text: 'Pastikan data yang kamu input sudah sesuai',
        iconName: 'iconWarning',
        buttonText: 'Kembali',
      })
    else defaultError(failure)
  }

  const goBack = () => (onLeave ? onLeave() : leaveProfile(navigation))

  /** What is wrong may stand out of sight, so it is said as well. */
  const submitForm = () => {
    if (form.isValid) hideToast()
    else showToast({ text: INCOMPLETE, buttonText: 'OKE', duration: 5000 })
    return form.submitForm()
  }

  /** Goes elsewhere, once it is clear what becomes of the changes. */
  const leaveFor = (go: () => void) => {
    if (!editMode || !form.dirty) return go()
    showModal({
      title: 'Simpan pembaharuan data profil?',
      text: 'Silakan simpan perubahan data profil kamu sebelum keluar halaman ini',
      iconName: 'iconWarning',
      buttonNo: 'Tidak',
      onButtonPressNo: () => afterModal(go),
      buttonYes: 'Simpan',
      onButtonPressYes: () => afterModal(submitForm),
    })
  }

  return {
    form,
    submitForm,
    editMode,
    startEdit: () => setEditMode(true),
    resetEdit,
    leaveFor,
    leave: () => leaveFor(goBack),
  }
}

const INCOMPLETE = 'Data belum lengkap atau ada yang perlu diperbaiki'
