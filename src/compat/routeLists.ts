import { pickRoutes } from '@/shell/navigation/routes'

/** Pages that slide in from the right. */
export const defaultRouteLists = pickRoutes(({ aliasOf, sheet }) => !aliasOf && !sheet)
