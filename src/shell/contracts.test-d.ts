import { FETCH } from '@/data/fetch'
import type { FormState } from '@/ui/fields/Form'
import { InputField } from '@/ui/fields/InputField'

/*
 * Nothing runs this file. The compiler reads it, and complains where a line below `@ts-expect-error` compiles: then a
 * request could lack what its operation needs, or a form lose what somebody types.
 */

export async function requestsAreChecked() {
  await FETCH.redeemManual({}, { inventory_id: 1 })
  await FETCH.getMyMotor()

  // @ts-expect-error
  await FETCH.redeemManual({}, {})
  // @ts-expect-error
  await FETCH.redeemManual()
  // @ts-expect-error
  await FETCH.redeemManual({}, { inventory_id: 1, code: 5 })
}

export function formFieldsAreKnown(form: FormState<{ fullName: string }>) {
  form.Field({ name: 'fullName', component: InputField, label: 'Nama' })

  // @ts-expect-error
  form.Field({ name: 'fulName', component: InputField, label: 'Nama' })
  // @ts-expect-error
  form.setFieldValue('fulName', 'Budi')
}
