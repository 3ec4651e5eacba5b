import { useEffect, useState } from 'react'

type FormErrors = Record<string, string | null | undefined | false>

export interface FormOptions<Values> {
  /** The errors of a form that is fine; by default an empty text for each field. */
  validationState?: FormErrors
  /** Gets the values and fresh base errors, returns the errors of these values. */
  validationCallback?: (values: Values, errors: FormErrors) => FormErrors
}

const copy = <T>(value: T): T => (value === undefined ? value : JSON.parse(JSON.stringify(value)))
const isClean = (errors: FormErrors) => Object.values(errors).every((text) => !text)

/** Field values with their errors, for screens without the form library. */
export function useForm<Values extends object>(initialValues?: Values, options: FormOptions<Values> = {}) {
  const initial = (initialValues ?? {}) as Values
  const base = options.validationState ?? Object.fromEntries(Object.keys(initial).map((name) => [name, '']))
  const [values, setValues] = useState(initial)
  const [errors, setErrors] = useState<FormErrors>(base)

  // Screens build their initial record anew on every render: only another content starts the form again.
  const seed = JSON.stringify([initial, base])
  useEffect(() => {
    const [newValues, newErrors] = JSON.parse(seed)
    setValues(newValues)
    setErrors(newErrors)
  }, [seed])

  const resetErrors = () => setErrors(copy(base))

  return {
    values,
    errors,
    valid: isClean(errors),
    setValue: <Name extends keyof Values>(name: Name, value: Values[Name]) =>
      setValues((old) => ({ ...old, [name]: value })),
    setValues,
    setError: (name: keyof Values & string, text: string) => setErrors((old) => ({ ...old, [name]: text })),
    setErrors,
    resetErrors,
    reset: () => {
      setValues(copy(initial))
      resetErrors()
    },
    /** True when the form may be sent; its errors show what is missing. */
    validate: (): boolean => {
      const found = options.validationCallback?.(values, copy(base)) ?? {}
      const valid = isClean(found)
      setErrors(valid ? copy(base) : found)
      return valid
    },
  }
}
