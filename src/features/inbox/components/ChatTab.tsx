import type { ScreenNavigation } from '@/data/navigation/feature'
import { CardEmpty } from '@/ui/CardEmpty'
import { appStyles } from '@/ui/theme'
import type { InboxParams } from '../params'

interface Props {
  navigation: ScreenNavigation
  params: InboxParams
}

/** The way to the chats with the network's service. */
export const ChatTab = ({ navigation, params }: Props) => (
  <CardEmpty
    imageName="iconEmptyTicket"
    text="Percakapanmu dengan layanan bantuan kami tersimpan sebagai tiket."
    hasButton
    buttonText="Lihat Tiket"
    onButtonPress={() => navigation.navigate('CustomerVoiceTicket', params)}
    style={appStyles.flex1}
  />
)
