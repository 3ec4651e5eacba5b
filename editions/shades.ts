/** The first edition's red, which all its shades belong to. */
const RED = '#c12127'

const channels = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255)

function toHsl(hex: string): [number, number, number] {
  const [red = 0, green = 0, blue = 0] = channels(hex)
  const most = Math.max(red, green, blue)
  const range = most - Math.min(red, green, blue)
  const light = most - range / 2
  if (!range) return [0, 0, light]
  const turn =
    most === red ? (green - blue) / range : most === green ? 2 + (blue - red) / range : 4 + (red - green) / range
  return [turn * 60, range / (1 - Math.abs(2 * light - 1)), light]
}

function toHex(hue: number, strength: number, light: number) {
  const channel = (offset: number) => {
    const at = (((offset + hue / 30) % 12) + 12) % 12
    const value = light - strength * Math.min(light, 1 - light) * Math.max(-1, Math.min(at - 3, 9 - at, 1))
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, '0')
  }
  return `#${channel(0)}${channel(8)}${channel(4)}`
}

/** From red the lighter neighbours lie ahead on the wheel, towards yellow; from blue behind it, towards cyan. */
const towardsLight = (hue: number) => ((hue + 360) % 120 < 60 ? 1 : -1)

/** What a shade of the first edition's red becomes in an edition of another colour: as dark beside it, or as pale. */
export function shadeIn(color: string, shade: string): string {
  if (color === RED) return shade
  const [fromHue, fromStrength, fromLight] = toHsl(RED)
  const [toHue, toStrength, toLight] = toHsl(color)
  const [hue, strength, light] = toHsl(shade)
  return toHex(
    toHue + towardsLight(toHue) * (hue - fromHue),
    Math.min(1, (strength * toStrength) / fromStrength),
    light < fromLight ? (light * toLight) / fromLight : 1 - ((1 - light) * (1 - toLight)) / (1 - fromLight),
  )
}
