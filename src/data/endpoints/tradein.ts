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
  uploadMedia: upload({ path: '/api/media/upload' }),
}
