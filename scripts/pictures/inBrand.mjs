import { tsImport } from 'tsx/esm/api'

const { edition, editions, inBrand } = await tsImport('../../editions/index.ts', import.meta.url)

export { edition, inBrand }
export const isFirst = edition === editions.rodana
