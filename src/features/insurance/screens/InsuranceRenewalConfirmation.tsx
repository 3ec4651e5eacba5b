import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useNeeded } from '@/data/hooks/useNeeded'
import type { ScreenProps } from '@/data/navigation/feature'
import { useMdConfig } from '@/data/queries/useMdConfig'
import type { RenewalInfo } from '@/data/records/insurance'
import { Link } from '@/device/apps/links'
import { formatPrice } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Card } from '@/ui/cards/Card'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { HtmlRender } from '@/ui/html/HtmlRender'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/pages/FormTemplate'
import { appColors, appMetrics, appStyles } from '@/ui/theme'
import { PageSkeleton } from '@/ui/waiting/PageSkeleton'
import { loadRenewalInfo } from '../api/renewal'
import type { RenewalConfirmationParams } from '../params'
import { keepRenewal, useRenewal } from '../renewal/record'
import { useRenewalPayment } from '../renewal/useRenewalPayment'

/** What the renewal costs, before it is paid. */
export function InsuranceRenewalConfirmation({ navigation, route }: ScreenProps<RenewalConfirmationParams>) {
  const { refresh = false, ...target } = route.params ?? {}
  const { info } = useRenewal()
  const [state, setState] = useState<{ isLoading: boolean; error?: unknown }>({ isLoading: refresh })
  useNeeded(navigation, refresh || info)

  const load = async () => {
    setState({ isLoading: true })
    const { engine_number, polis_number, type } = target
    try {
      const loaded = await loadRenewalInfo({
        engine_number: engine_number ?? undefined,
        polis_number: polis_number ?? undefined,
        type: type ?? undefined,
      })
      await keepRenewal({ ...target, submit_type: loaded.type, info: loaded })
      setState({ isLoading: false })
    } catch (error) {
      setState({ isLoading: false, error })
    }
  }
  const begin = useEffectEvent(() => {
    if (refresh) void load()
  })
  useEffect(() => begin(), [])

  const isPaidAtOnce = normalizeBoolean(useMdConfig().insurance?.hideRenewalPaymentList)
  const payAtOnce = useRenewalPayment(navigation)
  const pay = () => (isPaidAtOnce ? payAtOnce() : navigation.navigate('InsuranceRenewalSelectPayment'))

  const isReady = !state.isLoading && !state.error && info
  return (
    <FormTemplate
      darkWhite
      headerOptions={{ title: 'Perpanjangan Asuransi', back: true }}
      footerBGColor={appColors.collection.white}
      footerOptions={{ button: isReady ? [{ text: 'Bayar', full: true, onPress: pay }] : [] }}
    >
      <View style={appStyles.page}>
        {state.isLoading ? <PageSkeleton heights={[140, 140]} /> : null}
        {state.error ? <LoadFailed error={state.error} onRetry={load} /> : null}
        {isReady ? <Information info={info} /> : null}
      </View>
    </FormTemplate>
  )
}

function Information({ info }: { info: RenewalInfo }) {
  const { contact_number: contact, information } = info
  const { phone_number, available_hour, email } = typeof contact === 'object' ? contact : {}
  return (
    <>
      <Card title="Nilai Perpanjangan Asuransi">
        <View>
          <Text size14>Silahkan membayar sebesar:</Text>
          <Text semibold size24 main>
            {formatPrice(Number(info.value_of_renewal) || 0)}
          </Text>
          <Text size14>untuk memperpanjang asuransi kamu.</Text>
        </View>
      </Card>
      {information ? (
        <Card title="Informasi Produk Asuransi">
          <HtmlRender html={information} />
        </Card>
      ) : null}
      {contact && (typeof contact === 'string' || phone_number || email) ? (
        <Card title="Pusat Bantuan" style={styles.help}>
          {typeof contact === 'string' ? <HtmlRender html={contact} /> : null}
          {phone_number ? (
            <Contact icon="iconPhone" text={phone_number} onPress={() => Link.telephone(phone_number)}>
              {available_hour ? <Text size12>{`(${available_hour})`}</Text> : null}
            </Contact>
          ) : null}
          {email ? <Contact icon="iconMail" text={email} onPress={() => Link.mail(email)} /> : null}
        </Card>
      ) : null}
    </>
  )
}

interface ContactProps {
  icon: string
  text: string
  onPress: () => unknown
  children?: React.ReactNode
}

const Contact = ({ icon, text, onPress, children }: ContactProps) => (
  <BaseTouch onPress={onPress} style={styles.contact}>
    <SvgIcon name={icon} size={20} />
    <Text semibold size14 black>
      {text}
    </Text>
    {children}
  </BaseTouch>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  help: { gap: gutter.small },
  contact: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
})
