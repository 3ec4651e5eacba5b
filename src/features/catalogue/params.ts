import type { TypeCatalog } from '@/helpers/enums'

export type CatalogLandingParams =
  | {
      /** The category to start with. */
      activeCatalog?: TypeCatalog
      /** A credit application changes its motorcycle. */
      isFromJorf?: boolean
    }
  | undefined

export type MotorFilterParams =
  | {
      /** The page filters the list; else it asks for the place whose prices count. */
      filterType?: 'filter'
      /** Runs once the choice is kept, in place of going anywhere. */
      customToggle?: () => void
      /** The route to go to then; else one step back. */
      navTo?: string
    }
  | undefined

export type CreditSimulationParams = { fromScreen?: string } | undefined
