export interface NotesParams {
  /** Title in the header. */
  title: string
}
