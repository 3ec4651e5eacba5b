/** The points of a line in the Encoded Polyline Algorithm Format, with a precision of five digits. */
export function decodePolyline(text: string): { latitude: number; longitude: number }[] {
  const points = []
  let index = 0
  const readNumber = () => {
    let sum = 0
    let chunk: number
    let shift = 0
    do {
      chunk = text.charCodeAt(index++) - 63
      sum |= (chunk & 31) << shift
      shift += 5
    } while (chunk >= 32)
    return sum & 1 ? ~(sum >> 1) : sum >> 1
  }
  let [latitude, longitude] = [0, 0]
  while (index < text.length) {
    latitude += readNumber()
    longitude += readNumber()
    points.push({ latitude: latitude / 1e5, longitude: longitude / 1e5 })
  }
  return points
}
