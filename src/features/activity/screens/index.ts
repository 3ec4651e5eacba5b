export { ActivityContainer as Activity } from './Activity'
