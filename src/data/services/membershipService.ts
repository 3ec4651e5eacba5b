import { type Content, FETCH } from '@/data/fetch'
import type { NewPin } from '@/data/records/pin'
import type { Failure, Reply } from '@/data/request'
import { dataOf, found } from './answer'

interface Member {
  user_id?: number | string
  phone_number?: string
}

const listOf = ({ user_id, phone_number }: Member): Content<'getKiravaTierList'> => ({
  page: 1,
  limit: 10,
  with_total: 0,
  loyalty_tier_id: '',
  loyalty_tier_name: '',
  order_column: 'id_loyalty_tier',
  order_direction: 'ASC',
  user_id,
  phone_number,
})

/** A movement of no points is none. What can't be read as a number stays in the list. */
const isMovement = ({ point }: { point?: unknown }) =>
  !((typeof point === 'string' ? Number.parseInt(point, 10) : Number(point)) <= 0)

/** People wait for these at the start of the app and on their way in. */
const PIN = { loadingType: 'block', timeout: 15_000 } as const

export const membershipService = {
  getActivityPoint: () => FETCH.getActivityPoint(),
  getTierPoint: () => found(FETCH.getTierPoint()),
  getTierList: (member: Member) => found(FETCH.getKiravaTierList({}, listOf(member))),
  getUserMiles: (member: Member) => FETCH.getUserMilesHistory({}, { ...listOf(member), transaction_date: '' }),
  getUserPoint: ({ user_id, phone_number, page = 1 }: Member & { page?: number }) =>
    FETCH.getUserPointHistory({}, { page, user_id, phone_number }),
  getPointExpired: ({ page = 1 }: { page?: number }) => FETCH.getPointExpired({}, { page }),
  getHistoryPoint: async ({ page = 1 }: { page?: number }) => {
    const reply = await FETCH.pointList({}, { page })
    if (!Array.isArray(reply.data)) return reply
    // A page that only held movements of no points is not the end of the list.
    return { ...reply, data: reply.data.filter(isMovement), isLast: reply.data.length === 0 }
  },

  // The loyalty PIN
  getUserPinStatus: () => dataOf(FETCH.getUserPinActivity(PIN)),
  /** A blocked account is refused with the details of its block: that too is an answer. */
  getPinStatus: () =>
    FETCH.getUserPinStatus(PIN).catch((failure: Failure) => {
      if (failure.status === 0 && failure.data && Object.keys(failure.data).length) return failure as Reply
      throw failure
    }),
  createPin: ({ pin, confirm_pin }: NewPin) => FETCH.createUserPin({}, { pin, confirm_pin }),
  submitPin: ({ pin, type, code }: { pin: string; type?: string; code?: string }) =>
    FETCH.submitUserPin({}, { pin, type, code }),
  requestResetPin: () => FETCH.requestResetUserPinOtp({}, {}),
  validateResetPin: ({ code }: { code: string }) => FETCH.validateResetUserPinOtp({ showLoading: true }, { code }),
  createNewPin: ({ pin, confirm_pin }: NewPin) => FETCH.createNewUserPin({}, { pin, confirm_pin }),
}
