import { tsImport } from 'tsx/esm/api'

const { brand, edition, editions } = await tsImport('../../editions/index.ts', import.meta.url)

export { edition }
export const isFirst = edition === editions.rodana

/** Shades of the first edition's red that pictures are drawn in, but for what is red by itself: motorcycles, a cross. */
const SHADES =
  /#(?:c12127|d0242a|9b0417|cd4045|b0262b|8a0a14|7b0d14|5d0710|f3d9da|f7dfe0|f8c7cd|fde7e9|fdf1f1|fff3f3|fff5f5|fff6f6)\b/g

export const inBrand = (svg) => svg.replace(SHADES, brand)
