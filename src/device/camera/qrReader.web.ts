import decodeQR from 'qr/decode.js'

/** The text of the QR code in a picture, or nothing when there is none. */
export async function readCode(canvas: HTMLCanvasElement): Promise<string | undefined> {
  const image = canvas.getContext('2d', { willReadFrequently: true })?.getImageData(0, 0, canvas.width, canvas.height)
  if (!image) return undefined
  try {
    return decodeQR(image)
  } catch {
    return undefined
  }
}
