import { View } from 'react-native'
import { sanitizer } from '@/helpers/sanitizer'
import { CheckBox } from '@/ui/CheckBox'
import { Input } from '@/ui/Input'
import { Text } from '@/ui/kit/Text'
import { appColors, appStyles } from '@/ui/theme'
import { validateEmail } from './confirmation'
import { Section } from './Section'
import type { Confirmation } from './useConfirmation'

/** What holds for the order, and whether to write about it. */
export const Terms = ({ form, set }: Pick<Confirmation, 'form' | 'set'>) => (
  <Section title="* Syarat dan Ketentuan">
    <Text size12>● Harga dapat berubah sewaktu-waktu</Text>
    <View style={[appStyles.flexDirectionRow, appStyles.alignItemCenter, { gap: 12, minHeight: 44 }]}>
      <CheckBox
        type="squareV2"
        size={20}
        borderColor={appColors.collection.gray}
        value={form.notif}
        onCheck={() => set({ notif: !form.notif })}
        accessibilityLabel="Saya setuju menerima notifikasi melalui alamat Email"
      />
      <Text size13 style={appStyles.flex1} onPress={() => set({ notif: !form.notif })}>
        Saya setuju menerima notifikasi melalui alamat Email
      </Text>
    </View>
    {form.notif ? (
      <Input
        label="Email"
        value={form.email}
        keyboardType="email-address"
        autoCapitalize="none"
        maxLength={50}
        error={validateEmail(form) ? undefined : 'Email wajib diisi'}
        onChangeText={(text) => set({ email: sanitizer.sanitizeEmail(text) })}
      />
    ) : null}
  </Section>
)
