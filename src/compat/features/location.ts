export { useUpdateUserLocationMutation } from '@/features/location/api'
