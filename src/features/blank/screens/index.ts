export { BlankDetail } from './BlankDetail'
export { BlankNotes } from './BlankNotes'
