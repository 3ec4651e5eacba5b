export { useBookingScheduleAPI } from '@/features/visit/api/scheduleRequests'
