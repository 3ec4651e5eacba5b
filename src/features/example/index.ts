/** What other features may use. */
export { useNotes } from './api'
