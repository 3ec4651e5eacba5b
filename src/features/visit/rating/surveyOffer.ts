import { RootNavigation } from '@/data/navigation/root'
import { afterModal, showModal } from '@/data/queue'

/** After the rating of a roadside service: a few questions about it, or home. */
export function offerServiceSurvey(serviceId?: number | string) {
  showModal({
    title: 'Terima kasih Atas Masukan Anda',
    text: 'Silahkan beri nilai kepuasan kamu terhadap servis darurat kami',
    iconName: 'iconRate',
    buttonNo: 'Lewati',
    buttonYes: 'Isi Survei',
    onButtonPressNo: () => afterModal(() => RootNavigation.backTo('Landing')),
    onButtonPressYes: () => afterModal(() => RootNavigation.navigate('RatingSurvey', { service_id: serviceId })),
  })
}
