import { RootNavigation } from '@/data/navigation/root'
import { afterModal, hideModal, showModal } from '@/data/queue'

/** After the rating of a roadside service: a few questions about it, or home. */
export function offerServiceSurvey(serviceId?: number | string) {
  const goOn = (open: () => void) => () => {
    hideModal()
    afterModal(open)
  }
  showModal({
    title: 'Terima kasih Atas Masukan Anda',
    text: 'Silahkan beri nilai kepuasan kamu terhadap servis darurat kami',
    iconName: 'iconRate',
    buttonNo: 'Lewati',
    buttonYes: 'Isi Survei',
    onButtonPressNo: goOn(() => RootNavigation.navigate('Landing')),
    onButtonPressYes: goOn(() => RootNavigation.navigate('RatingSurvey', { service_id: serviceId })),
  })
}
