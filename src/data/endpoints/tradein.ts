import { get, post, upload } from './define'

export const tradeinEndpoints = {
  getManualInspectQuestion: get(),
  postAgreeOffer: post(),
  postCancelOffer: post(),
  postCancelTradeIn: post(),
  postSaveTradeIn: post(),
  ridingTestDetail: get(),
  ridingTestSave: post(),
  ridingTestSchedule: post(),
  /** Answers with the file's reference. */
  uploadMedia: upload<string, { file: unknown }>({ path: '/api/media/upload' }),
}
