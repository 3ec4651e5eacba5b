import { useState } from 'react'
import { VALIDATION } from '@/helpers/validators'
import { Input, type InputProps } from './Input'
import { MILEAGE } from './typed'

const wrong = VALIDATION.numberic
const answerIn = (typed: string) => (wrong(typed) ? '' : typed)

/** Where the motorcycle must have gone somewhere. */
export const mileageError = (mileage: string) => (Number(mileage) > 0 ? undefined : 'Kilometer harus lebih dari 0')

/** How far a motorcycle has gone. What is no number of whole kilometres is told, and counts as no answer. */
export function MileageInput({ value, onChangeText, ...props }: InputProps) {
  const [typed, setTyped] = useState('')
  const shown = answerIn(typed) === value ? typed : value
  return (
    <Input
      {...MILEAGE}
      {...props}
      value={shown}
      error={wrong(shown)}
      onChangeText={(text) => {
        setTyped(text)
        onChangeText?.(answerIn(text))
      }}
    />
  )
}
