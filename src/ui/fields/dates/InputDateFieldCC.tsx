export { InputDateFieldCC, type InputDateFieldCCProps } from '@/ui/fields/dates/InputDateField'
