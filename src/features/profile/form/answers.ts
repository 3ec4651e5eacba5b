import type {
  AnswerText,
  ProfileFieldAnswer,
  ProfileFieldOption,
  ProfileFieldSpec,
  ProfileFormGroup,
} from '@/data/records/profile/profileForm'

/** A choice: an option of the field, or a record of the region lists. */
export interface ChosenItem extends Partial<ProfileFieldOption> {
  name?: string
  id?: number | string
  province_code?: string
}
/** A date and everything typed is a text; the older form has a tick too. */
export type FormAnswer = string | boolean | ChosenItem | ProfileFieldOption[] | null | undefined
export type GroupValues = Record<string, FormAnswer>

/** What the backend calls its kinds of fields, whatever the letter case. */
export const kindOf = ({ type }: Pick<ProfileFieldSpec, 'type'>) => {
  const kind = type?.toLowerCase()
  if (kind === 'select' || kind === 'radio') return 'choice'
  if (kind === 'checkbox' || kind === 'options') return 'choices'
  return kind === 'date' ? 'date' : 'text'
}

/** "null" is how the backend stores that nothing was answered. */
const isAnswer = (text: AnswerText | undefined) =>
  text !== undefined && text !== null && text !== '' && String(text).trim().toLowerCase() !== 'null'

const storedAnswers = ({ value }: Pick<ProfileFieldSpec, 'value'>): AnswerText[] => (value ?? []).filter(isAnswer)

/** The stored answer as text; several stand side by side. */
export const answerText = (field: Pick<ProfileFieldSpec, 'value'>): string => storedAnswers(field).join(',')

const isStored = (field: ProfileFieldSpec) => {
  const stored = storedAnswers(field).map(String)
  return ({ value }: ProfileFieldOption) => stored.includes(String(value))
}

/** What is shown of the answer to a question with choices: the labels, not the values. */
export const chosenLabels = (field: ProfileFieldSpec): string =>
  (field.options ?? [])
    .filter(isStored(field))
    .map(({ label }) => label)
    .join(', ')

function initialValue(field: ProfileFieldSpec): FormAnswer {
  const kind = kindOf(field)
  const options = (field.options ?? []).filter(isStored(field))
  if (kind === 'choice') return options[0]
  return kind === 'choices' ? options : answerText(field) || undefined
}

/** A group's answers as its form holds them, by field code. */
export const initialValues = ({ forms }: Pick<ProfileFormGroup, 'forms'>): GroupValues =>
  Object.fromEntries((forms ?? []).map((field) => [field.field_code, initialValue(field)]))

const isSame = (one: FormAnswer, other: FormAnswer) => JSON.stringify(one) === JSON.stringify(other)

const sentValue = (held: FormAnswer): unknown[] => {
  if (Array.isArray(held)) return held.map(({ value }) => value)
  return [typeof held === 'object' ? held?.value : held]
}

/**
 * The answers of a whole group as they are saved. What nobody touched goes back as it came: its stored answer may be
 * one that the choices no longer hold.
 */
export const answersOf = ({ forms }: Pick<ProfileFormGroup, 'forms'>, values: GroupValues): ProfileFieldAnswer[] =>
  (forms ?? []).map((field) => {
    const held = values[field.field_code]
    const sent = isSame(held, initialValue(field)) ? storedAnswers(field) : sentValue(held)
    const value = sent.length ? sent.map((answer) => (answer === '' ? null : (answer ?? null))) : [null]
    return { value, field_code: field.field_code, label: field.label, category: field.type }
  })

/** The answers to some questions, wherever in the form they are asked. */
export function getValueProfileDetail(groups: ProfileFormGroup[], codes: string[]): Record<string, string> {
  const found: Record<string, string> = {}
  for (const field of groups.flatMap(({ forms }) => forms ?? [])) {
    const answer = codes.includes(field.field_code) && storedAnswers(field)[0]
    if (answer) found[field.field_code] ??= String(answer)
  }
  return found
}
