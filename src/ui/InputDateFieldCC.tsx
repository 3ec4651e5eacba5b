export { InputDateFieldCC, type InputDateFieldCCProps } from '@/ui/InputDateField'
