export type ShareApp = 'whatsapp' | 'instagram' | 'facebook' | 'twitter' | 'telegram' | 'email'

export interface ShareContent {
  title?: string
  message?: string
  /** A link, or a picture as a data or file address. */
  url?: string
  /** Media type of the picture. */
  type?: string
  /** What the shared file is called; without it, its title. */
  filename?: string
}

/** The message of the failure when the user closed the sheet without sharing. */
export const NOT_SHARED = 'User did not share'
