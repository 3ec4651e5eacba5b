export * from './datePicker.web'
