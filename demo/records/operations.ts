import { historyHandlers } from './history'
import { labelHandlers } from './labels'
import { trackingHandlers } from './trackingSearch'
import './trackingParts'
import { transferHandlers } from './transfers'

export const recordsHandlers = { ...trackingHandlers, ...historyHandlers, ...transferHandlers, ...labelHandlers }
