export * from './picturePicker.web'
