/** A picture that was taken or chosen, ready to be shown and uploaded. */
export interface PickedPicture {
  uri: string
  fileName: string
  type: string
  width: number
  height: number
  size?: number
}

export type UploadFile = Pick<PickedPicture, 'uri'> & Partial<Pick<PickedPicture, 'fileName' | 'type'>>

/** The message of the failure when the photo library may not be written. */
export const NOT_GRANTED = 'android_permission_not_granted'
