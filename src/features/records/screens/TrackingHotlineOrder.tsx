import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import type { ScreenNavigation, ScreenProps } from '@/data/navigation/feature'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { usePerson } from '@/data/queries/usePerson'
import type { MotorRecord } from '@/data/records/motor'
import { dispatch } from '@/data/store'
import { CHANGE_NO_ORDER } from '@/data/store/trackingOrder'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { isTivaro } from '@/device/system/build'
import { newest } from '@/helpers/newest'
import { sanitizer } from '@/helpers/sanitizer'
import { Button } from '@/ui/buttons/Button'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'
import { Input } from '@/ui/fields/Input'
import { InputTouch } from '@/ui/fields/InputTouch'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { appStyles } from '@/ui/theme'
import type { TrackingSearchParams } from '../params'
import { FoundOrders } from '../tracking/FoundOrders'
import {
  type Found,
  IDX_HOTLINE_ORDER,
  IDX_MOTOR_ORDER,
  IDX_ZERO,
  lookUp,
  offeredTypes,
  type SearchKind,
  searchOf,
  TRACKING_TYPES,
  type TrackingType,
} from '../tracking/searches'
import { Box } from '../tracking/sections'

const NONE = TRACKING_TYPES[IDX_ZERO] as TrackingType

/** One edition's numbers hold no other signs than these. */
const CLEAN: Record<number, (text: string) => string> = isTivaro
  ? { [IDX_MOTOR_ORDER]: sanitizer.sanitizeNoSpk, [IDX_HOTLINE_ORDER]: sanitizer.sanitizeNoHo }
  : {}

/** Finds an order by a number: of the order itself, of a phone or of an engine. */
export function TrackingHotlineOrder({ navigation, route }: ScreenProps<TrackingSearchParams>) {
  const config = useMdConfig()
  const [type, setType] = useState(NONE)
  const [noOrder, setNoOrder] = useState('')
  const { found, search, clear } = useSearch(navigation, route.params)
  const phone = usePerson().data?.phone_number
  const hint = (type.id === IDX_HOTLINE_ORDER && config.tracking?.ho?.placeholder) || searchOf(type.id)?.hint

  const choose = (chosen: TrackingType) => {
    setType(chosen)
    setNoOrder('')
    clear()
  }
  const onChangeText = (typed: string) => {
    const text = CLEAN[type.id]?.(typed) ?? typed
    setNoOrder(text)
    clear()
    dispatch({ type: CHANGE_NO_ORDER, payload: { noOrder: text, type: type.id } })
  }
  const handleSelectTrackingType = () =>
    navigation.navigate('SelectList', {
      hideSearch: true,
      items: offeredTypes(config),
      titleHeader: 'Jenis Tracking',
      selectedkey: 'id',
      selectedItem: type.id,
      handleSelect: choose,
    })
  const onPressSearch = async () => {
    Keyboard.dismiss()
    await search(type.id as SearchKind, noOrder)
    if (type.id === IDX_HOTLINE_ORDER)
      appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.clickButtonTrackingHO, {
        field_value_nomor_hotline_order: noOrder,
      })
  }
  const [isByEngine, setByEngine] = useState(false)
  const trackingHoWithEngineNumber = () =>
    navigation.navigate('Motor_SelectMotor', {
      selectType: 'trackingMotor',
      customCallbackOnPress: async ({ engine_number }: MotorRecord) => {
        navigation.goBack()
        setByEngine(true)
        await search('engine', engine_number)
        setByEngine(false)
      },
    })

  /** The first step back only takes the choice back. */
  const handleBackPress = () => (type.id === IDX_ZERO ? navigation.goBack() : choose(NONE))

  return (
    <BaseTemplate
      darkWhite
      scrolling
      headerOptions={{ title: 'Tracking', back: true, backAction: handleBackPress }}
      contentStyle={appStyles.page}
    >
      <Box>
        <InputTouch
          label="Jenis Tracking Order"
          value={type.name}
          iconName="iconBottomArrow"
          onPress={handleSelectTrackingType}
        />
        {type.id === IDX_ZERO ? null : (
          <Input
            label={hint}
            value={noOrder}
            onChangeText={onChangeText}
            autoCapitalize="characters"
            autoCorrect={false}
            returnKeyType="search"
            onSubmitEditing={onPressSearch}
          />
        )}
        <Button full text="Lacak" disabled={type.id === IDX_ZERO} onPress={onPressSearch} />
        {type.id === IDX_MOTOR_ORDER ? (
          <Button full bordered text="Cari dengan nomor HP saya" onPress={() => search('phone', phone)} />
        ) : null}
        {type.id === IDX_HOTLINE_ORDER ? (
          <Button
            full
            bordered
            text="Cari dengan nomor mesin saya"
            isLoading={isByEngine}
            onPress={trackingHoWithEngineNumber}
          />
        ) : null}
      </Box>
      {found ? (
        <FoundOrders found={found} number={noOrder} navigation={navigation} />
      ) : type.id === IDX_ZERO ? (
        <CardEmpty imageName="iconTrackingHotlineOrder" text="Pilih jenis pelacakan, lalu masukkan nomor pesananmu" />
      ) : null}
    </BaseTemplate>
  )
}

/** Where a result goes: to whoever asked for it, to a page of its own, or under the form. */
function useSearch(navigation: ScreenNavigation, params: TrackingSearchParams) {
  const [found, setFound] = useState<Found>()
  const [begin] = useState(newest)
  const callback = params?.customCallback

  /** Gives the test for the answer of whatever is asked next. */
  const clear = () => {
    setFound(undefined)
    return begin()
  }
  // Whoever has left isn't called back by an answer.
  useEffect(() => () => void begin(), [begin])
  const search = async (kind: SearchKind, value?: string) => {
    // Neither is anybody who has chosen or typed something else since.
    const result = await lookUp(kind, value, clear())
    if (!result) return
    const isShared = result.type === 'trackingMotor' || result.type === 'trackingHo'
    if (isShared && typeof callback === 'function') {
      callback(result)
      navigation.navigate('Activity', { tabIndex: 2 })
    } else if (result.type === 'trackingMotor') navigation.navigate('TrackingMotorDetailOffline', { data: result.data })
    else setFound(result)
  }
  return { found, search, clear }
}
