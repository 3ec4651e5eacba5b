const channels = (hex) => [1, 3, 5].map((index) => Number.parseInt(hex.slice(index, index + 2), 16))

/** Mixes two colours; 0 gives the first, 1 the second. */
export const mix = (one, other, share) => {
  const [a, b] = [channels(one), channels(other)]
  return `#${a
    .map((value, index) =>
      Math.round(value + (b[index] - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`
}

export const lighter = (hex, share) => mix(hex, '#ffffff', share)
export const darker = (hex, share) => mix(hex, '#14161f', share)
