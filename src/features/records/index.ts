export { CardHotline } from './tracking/CardHotline'
