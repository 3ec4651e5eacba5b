export { blocking } from '@/data/blocking'
