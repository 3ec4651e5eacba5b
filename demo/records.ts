import { historyHandlers } from './recordsHistory'
import { labelHandlers } from './recordsLabels'
import { trackingHandlers } from './recordsTrackingSearch'
import './recordsTrackingParts'
import { transferHandlers } from './recordsTransfers'

export const recordsHandlers = { ...trackingHandlers, ...historyHandlers, ...transferHandlers, ...labelHandlers }
