export { ActivityContainer as Activity } from './ActivityContainer'
