import { useEffect, useEffectEvent, useState } from 'react'
import { type FormValues, useFormState } from './Form'

interface Step<Values> {
  /** What it is called in `entered`. */
  name: string
  /** What was filled in on this road. The page that the steps go out from holds it, and they hand it on. */
  entered?: Map<string, Values>
  /** What it starts with when somebody comes for the first time. */
  start: () => Values
  onSubmit: (values: Values) => unknown
}

/** The form of one step. Whoever comes back to it, from however far, finds it as it was left. */
export function useStepForm<Values extends FormValues>({ name, entered, start, onSubmit }: Step<Values>) {
  const [kept] = useState(() => entered?.get(name))
  const [initialValues] = useState(() => kept ?? start())
  const form = useFormState<Values>({ initialValues, onSubmit })
  const leave = useEffectEvent(() => entered?.set(name, form.values))
  useEffect(() => () => void leave(), [])
  return { form, isNew: !kept }
}
