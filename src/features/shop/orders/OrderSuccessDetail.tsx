import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FETCH } from '@/data/fetch'
import { openChatMoreHelp } from '@/data/helpTopic'
import type { ScreenProps } from '@/data/navigation/feature'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { orderKind } from '@/helpers/orders'
import { normalizeBoolean } from '@/helpers/params'
import { CardWideSkeleton } from '@/ui/CardWideSkeleton'
import { LoadFailed } from '@/ui/LoadFailed'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appMetrics } from '@/ui/theme'
import type { OrderDetailParams } from '../params'
import { MotorOrder } from './MotorOrder'

/** The order that the page was opened with, or the one that its id names. Opened once more, it asks how that one is. */
function useOrder(params: OrderDetailParams) {
  const { data: given, id = given?.id } = params ?? {}
  const [opened] = useState(params)
  const isMotor = orderKind(given ?? {}, 'motorcycle') === 'motorcycle'
  const query = useQuery({
    queryKey: ['motorOrder', String(id)],
    queryFn: async () => (await FETCH.postOrderMotorDetail({ requestName: 'orderMotorDetail' }, { id: id ?? 0 })).data,
    enabled: isMotor && id !== undefined && (!given || params !== opened),
    staleTime: 0,
  })
  const order = query.data ? { ...given, ...query.data } : given
  return { ...query, order, kind: orderKind(order ?? {}, 'motorcycle') }
}

/** One order, whatever was bought. */
export function OrderSuccessDetail({ navigation, route }: ScreenProps<OrderDetailParams>) {
  const { order, kind, error, refetch } = useOrder(route.params)
  const mode = route.params?.mode
  const hasHelp = normalizeBoolean(useMdConfig().qiscus?.isShow) && Boolean(order)
  const help = {
    text: 'Butuh Bantuan Lebih?',
    full: true,
    bordered: true,
    onPress: () => openChatMoreHelp(order, kind, route.name, navigation),
  }
  const question = {
    text: 'Tanya Status',
    full: true,
    bordered: true,
    onPress: () => navigation.navigate('OrderSuccessQuestion', { data: order }),
  }
  return (
    <FormTemplate
      darkWhite
      navigation={navigation}
      headerOptions={{ title: 'Detail Pesanan', back: true }}
      footerBGColor="white"
      footerOptions={{
        position: 'fixed',
        button: hasHelp ? [...(mode === 'complaint' ? [question] : []), help] : [],
      }}
    >
      <View style={styles.page}>
        {order ? (
          kind === 'motorcycle' ? (
            <MotorOrder order={order} />
          ) : null
        ) : error ? (
          <LoadFailed error={error} onRetry={refetch} />
        ) : (
          <CardWideSkeleton />
        )}
      </View>
    </FormTemplate>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({ page: { gap: gutter.base, padding: gutter.base } })
