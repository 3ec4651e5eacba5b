import { feature, screen } from '@/data/navigation/feature'

/** A feature takes part once `src/shell/navigation/features.ts` names it. This one is only there to be copied. */
export const exampleFeature = feature(() => import('./screens'), {
  BlankDetail: screen(),
})
