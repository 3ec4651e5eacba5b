import { slice } from './define'

export const SET = 'SET'

/** A motorcycle is being added on the way to an emergency service. */
export const addMotorEmergencyReducer = slice(
  { isFromEmergency: false },
  { [SET]: (_, { isFromEmergency }: { isFromEmergency: boolean }) => ({ isFromEmergency }) },
)
