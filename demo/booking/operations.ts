import './workshop'
import './scenarios'
import { mapHandlers } from '../outside/maps'
import { claimHandlers } from './claims'
import { formHandlers } from './form'
import { limitHandlers } from './limit'
import { orderHandlers } from './order'

export const bookingHandlers = {
  ...mapHandlers,
  ...formHandlers,
  ...limitHandlers,
  ...orderHandlers,
  ...claimHandlers,
}
