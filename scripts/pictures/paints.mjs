export const PAINTS = {
  red: '#c8202b',
  blue: '#20439c',
  black: '#3a3d49',
  white: '#e3e6ee',
  green: '#2f7d55',
  yellow: '#f0a91b',
  orange: '#ee7a22',
  silver: '#9ba3b2',
}
