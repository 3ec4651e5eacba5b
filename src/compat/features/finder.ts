export { createSelectedValue, TabButton, TabChip } from '@/features/finder/find/chips'
