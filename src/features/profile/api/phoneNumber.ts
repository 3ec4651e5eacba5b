import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { startOtpRoad } from '@/features/account'

interface Numbers {
  oldPhoneNumber: string | null
  newPhoneNumber: string | null
}

/** The older way, with a code page that counts by itself. */
export const sendNumberCode = blocking((phone_number: string) => FETCH.reqOtpUpdatePhone({}, { phone_number }))

/** Asks for the code that proves the new number. With the right code the number is the account's. */
export const useProfileChangeNumber = () => ({
  submit: async ({ oldPhoneNumber, newPhoneNumber }: Numbers): Promise<void> => {
    await startOtpRoad({
      msisdn: oldPhoneNumber ?? '',
      new_msisdn: newPhoneNumber ?? '',
      event: 'change-phonenumber',
    })
  },
})
