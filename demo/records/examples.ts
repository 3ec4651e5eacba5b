import { TransferMotorStatus } from '@/helpers/enums'
import { addExamples, bookingNumber, uploadPhoto } from '../server/exampleHelpers'
import { reset, state } from '../server/state'
import { PEOPLE } from '../world/people'

export const LABEL = { qrcode: 'https://asli.velmo.example/8KQ2MX7P' }

addExamples({
  checkOilClaim: () => {
    reset('booking-in-service')
    const torve = state.bookings.find(({ id }) => id === 6001)?.torve
    return { ...LABEL, booking_number: bookingNumber(), branch_code: torve }
  },
  checkOilScan: () => LABEL,
  transferMotorSubmit: () => {
    uploadPhoto('sharper')
    return { engine_number: 'NR12E3000029', stnk_photo: uploadPhoto() }
  },
  transferProcess: () => {
    reset('transfers')
    return {
      id: state.transfers.find(
        ({ from, status }) => from === PEOPLE.budi && status === TransferMotorStatus.STATUS_WAITING,
      )?.id,
      status: 'approve',
    }
  },
})
