import { useState } from 'react'
import { View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import type { DealRecord } from '@/data/records/voucher'
import { VALIDATION } from '@/helpers/validators'
import { Form, useFormState } from '@/ui/fields/Form'
import { InputField } from '@/ui/fields/InputField'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/pages/FormTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import { appStyles } from '@/ui/theme'
import { buyForGame } from '../deals/purchase'
import type { GameParams } from '../params'

/** Asks which account of a game a deal is for, and buys it. */
export function VoucherGame({ route }: ScreenProps<GameParams>) {
  const deal = route.params?.data
  return deal ? <PlayerForm deal={deal} /> : <LeavePage />
}

function PlayerForm({ deal }: { deal: DealRecord }) {
  const [buy] = useState(() => buyForGame(deal))
  const form = useFormState({
    initialValues: { item_id: deal.id, player_id: '', server_id: '', info: '' },
    onSubmit: buy,
  })
  return (
    <FormTemplate
      headerOptions={{ title: 'Informasi Pemain', back: true }}
      footerOptions={{
        button: [
          {
            text: 'Lanjut',
            full: true,
            disabled: !form.dirty || !form.isValid || form.isSubmitting,
            onPress: form.submitForm,
          },
        ],
      }}
    >
      <View style={appStyles.page}>
        <Text size14>Silakan masukkan data untuk menggunakan promo</Text>
        <Form form={form}>
          <form.Field
            name="player_id"
            component={InputField}
            label="User ID"
            validate={VALIDATION.required('User ID')}
          />
          <form.Field
            name="server_id"
            component={InputField}
            label="Server ID"
            validate={VALIDATION.required('Server ID')}
          />
          <form.Field name="info" component={InputField} label="Info Tambahan(Tidak Wajib Diisi)" />
        </Form>
      </View>
    </FormTemplate>
  )
}
