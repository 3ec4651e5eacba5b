import { sanitizer } from '@/helpers/sanitizer'
import { Textarea, type TextareaProps } from '@/ui/fields/Textarea'

interface Props extends Pick<TextareaProps, 'required'> {
  label: string
  placeholder: string
  value: string
  onChange: (text: string) => void
}

/** A text field for the problem in the user's own words. */
export const ReasonField = ({ label, placeholder, value, onChange, required }: Props) => (
  <Textarea
    required={required}
    accessibilityLabel={label}
    placeholder={placeholder}
    maxLength={140}
    showCounter="bracketed"
    textAreaHeight={100}
    value={value}
    onChangeText={(text) => onChange(sanitizer.sanitizeTextArea(text))}
  />
)
