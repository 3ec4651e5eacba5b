export { BottomSheetModal, DefaultModal } from '@/ui/popups/ModalsPopup'
export { useBottomSheetBackHandler } from '@/ui/sheets/FormSheet'
