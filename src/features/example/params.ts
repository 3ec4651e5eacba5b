export interface NotesParams {
  /** Stands in the header. */
  title: string
}
