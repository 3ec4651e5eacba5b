import { useEffect, useEffectEvent, useState } from 'react'
import type { CreditScoreFormValues } from '@/data/records/credit'
import { useFormState } from '@/ui/fields/Form'
import type { Entered } from '../params'

interface Step {
  /** What it is called in `entered`. */
  name: string
  entered?: Entered
  /** What it starts with when somebody comes for the first time. */
  start: () => CreditScoreFormValues
  onSubmit: (values: CreditScoreFormValues) => unknown
}

/** The form of one step. Whoever comes back to it, from however far, finds it as it was left. */
export function useStepForm({ name, entered, start, onSubmit }: Step) {
  const [kept] = useState(() => entered?.get(name))
  const [initialValues] = useState(() => kept ?? start())
  const form = useFormState<CreditScoreFormValues>({ initialValues, onSubmit })
  const leave = useEffectEvent(() => entered?.set(name, form.values))
  useEffect(() => () => void leave(), [])
  return { form, isNew: !kept }
}
