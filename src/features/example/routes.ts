import { feature, screen } from '@/data/navigation/feature'
import type { NotesParams } from './params'

/** A feature takes part once `src/shell/navigation/features.ts` names it. This one is only there to be copied. */
export const exampleFeature = feature(() => import('./screens'), {
  BlankDetail: screen(),
  BlankNotes: screen<NotesParams>(),
})
