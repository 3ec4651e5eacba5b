export { CustomerVoiceFAQCategory } from './CustomerVoiceFAQCategory'
export { CustomerVoiceFAQDetail } from './CustomerVoiceFAQDetail'
export { CustomerVoiceLanding } from './CustomerVoiceLanding'
export { CustomerVoiceFAQ, CustomerVoiceFAQCategoryDetail } from './questionLists'
