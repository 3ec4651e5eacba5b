import type { bookingEndpoints } from '@/data/endpoints/booking'
import { couponsOf } from './coupons'
import { handlers, refuse } from './define'
import { ownMotor } from './garage'
import { mapHandlers } from './maps'
import { setMileage } from './motor'

export const bookingHandlers = {
  ...mapHandlers,
  ...handlers<typeof bookingEndpoints>({
    updateMotorMileage: ({ user, body }) => {
      setMileage(ownMotor(user, { engine: body.engine_number }), body.mileage)
      return null
    },

    bookingValidate: ({ user, body }) => {
      ownMotor(user, { engine: body.engine_number })
      return null
    },

    kpbCheck: ({ user, body }) => {
      const coupons = couponsOf(ownMotor(user, { engine: body.engine_number }))
      if (!coupons.length) throw refuse('Motor ini tidak memiliki Servis Gratis (KPB)')
      return coupons
    },
  }),
}
