import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native'
import { automationTesting } from '@/data/automation'
import { usePull } from '@/data/hooks/usePull'
import { setMotorCatalog, useMotorCatalog } from '@/data/motorCatalog'
import type { ScreenProps } from '@/data/navigation/feature'
import type { MotorCatalogProduct } from '@/data/records/catalogue'
import { useAppSelector } from '@/data/store'
import { Analytics } from '@/device/analytics'
import { LocationPicker, type TriggerHandle } from '@/features/location'
import { popupCategoryType } from '@/helpers/enums'
import { EmptyList } from '@/ui/EmptyList'
import { RefreshControl } from '@/ui/kit/RefreshControl'
import { LoadFailed } from '@/ui/LoadFailed'
import { CardProductV2 } from '@/ui/product/CardProductV2'
import { FilterButton } from '@/ui/product/FilterButton'
import { ListWaiting } from '@/ui/product/ListWaiting'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appMetrics } from '@/ui/theme'
import { useMotorListQuery } from '../api'
import { usePromotion } from '../usePromotion'
import { ListHeader } from './ListHeader'
import { openFromList } from './openFromList'
import { PlaceAndSearch } from './PlaceAndSearch'
import { filterProducts, motorCard, TABS } from './rules'
import { TabStrip } from './TabStrip'
import { usePriceArea } from './usePriceArea'

export interface CatalogMotorProps extends Pick<ScreenProps<object | undefined>, 'navigation' | 'route'> {
  /** The page around the list has a header, and a sheet for the location picker. */
  hideHeader?: boolean
  hideSearchLocation?: boolean
  /** No last seen motorcycle, and no title. */
  hideLastSeenProduct?: boolean
  /** Opens with the prices of the person's own place. */
  autofillLocation?: boolean
  /** Only motorcycles that can be tried out. */
  filterTestRide?: boolean
  /** A tap hands the motorcycle to the form of a test ride. */
  isTestRideMode?: boolean
  darkWhite?: boolean
  disableBottomSAV?: boolean
}

const IDS = automationTesting.TEST_ID.CATALOG

/** The motorcycles that are sold in a city, with the prices there. As a page of its own it fills the comparison. */
export function CatalogMotor({ navigation, route, autofillLocation = true, ...host }: CatalogMotorProps) {
  const { filterTestRide, isTestRideMode = false, darkWhite, hideSearchLocation } = host
  const isCompareMode = route.name === 'CatalogV2CompareMotor'
  const catalogue = useMotorCatalog()
  const { citySelected, provinceSelected, minPrice, maxPrice, sortPrice, viewBy } = catalogue
  const lastSeen = useAppSelector(({ userFlow }) => userFlow.lastSeenProductH1 as MotorCatalogProduct | undefined)

  const picker = useRef<TriggerHandle>(null)
  const { referenceId, isLocating, isWaiting } = usePriceArea({ autofill: autofillLocation, picker })
  const list = useMotorListQuery(referenceId)
  const pull = usePull(list.refetch)
  const promotion = usePromotion(popupCategoryType.H1_CATALOGUE)

  // A new answer brings its promotion up; one that was there already doesn't.
  const { dataUpdatedAt, isError, refetch } = list
  const lastAnswer = useRef(dataUpdatedAt)
  const onAnswer = useEffectEvent(promotion.ask)
  useEffect(() => {
    if (dataUpdatedAt && dataUpdatedAt !== lastAnswer.current) onAnswer()
    lastAnswer.current = dataUpdatedAt
  }, [dataUpdatedAt])
  useFocusEffect(
    useCallback(() => {
      if (isError) refetch()
    }, [isError, refetch]),
  )

  const [tab, setTab] = useState<string>('ALL')
  const [searchText, setSearchText] = useState('')
  const products = filterProducts((referenceId && list.data) || [], {
    tab,
    searchText,
    filterTestRide,
    minPrice,
    maxPrice,
    sortPrice,
    viewBy,
  })

  const openMotor = openFromList({ referenceId, isCompareMode, isTestRideMode })
  const compared = [catalogue.motorCompareInit, catalogue.motorCompare].map((motor) => motor?.variant_id)
  const handleFilter = async () => {
    Analytics.logEvent('OpenCatalogFilter')
    await setMotorCatalog({ filterType: 'filter' })
    navigation.navigate('CatalogV2FilterMotor', { customToggle: () => navigation.goBack() })
  }
  const handlePlace = async () => {
    await setMotorCatalog({ filterType: 'init' })
    navigation.navigate('CatalogV2FilterMotor', { navTo: route.name })
  }

  const [isFilterButtonVisible, setFilterButton] = useState(true)
  const offset = useRef(0)
  const _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    if (y === offset.current) return
    setFilterButton(y <= 0 || y < offset.current)
    offset.current = y
  }

  const place = (kind: 'province' | 'city', chosen?: { id?: number | string; name?: string } | null) => ({
    id: String((chosen as Record<string, unknown> | undefined)?.[`${kind}_id`] ?? chosen?.id ?? ''),
    name: chosen?.name,
    data: chosen,
  })
  return (
    <BaseTemplate
      navigation={navigation}
      headerOptions={host.hideHeader ? null : { title: 'Pilih Motor', back: true, centerTitle: true }}
      darkWhite={darkWhite}
      disableBottomSAV={host.disableBottomSAV}
    >
      {promotion.popup}
      {hideSearchLocation ? null : (
        <PlaceAndSearch
          searchText={searchText}
          onSearch={setSearchText}
          onPressPlace={isCompareMode ? undefined : handlePlace}
        />
      )}
      <LocationPicker.Trigger
        ref={picker}
        filter
        filterType="motor-catalog"
        filterValue={{ province: place('province', provinceSelected), city: place('city', citySelected) }}
        filterValueText={[citySelected?.name, provinceSelected?.name].filter(Boolean).join(', ')}
      />
      <TabStrip tabs={TABS} active={tab} darkWhite={darkWhite} onPress={setTab} />
      <FlatList
        data={products}
        keyExtractor={({ variant_id, id }) => String(variant_id ?? id)}
        renderItem={({ item }) => (
          <CardProductV2
            {...motorCard(item)}
            disable={isCompareMode && compared.includes(item.variant_id)}
            onPress={() => openMotor(item)}
          />
        )}
        ListHeaderComponent={
          host.hideLastSeenProduct || list.isPending ? null : (
            <ListHeader lastSeen={lastSeen} onPress={(product) => openMotor(product, true)} />
          )
        }
        ListEmptyComponent={
          isWaiting || list.isLoading ? (
            <ListWaiting />
          ) : list.isError ? (
            <LoadFailed error={list.error} onRetry={list.refetch} />
          ) : !referenceId && !isLocating ? (
            <EmptyList
              iconName="iconEmptyMagnifierGlass"
              iconType="png"
              headerTextEmpty="Yuk pilih lokasi kamu"
              textEmpty="Untuk melanjutkan proses ini, silahkan pilih lokasi kamu terlebih dahulu yaa!"
              button
              buttonText="Pilih lokasi"
              handleButton={() => picker.current?.open()}
            />
          ) : (
            <EmptyList
              iconName="iconEmptyMagnifierGlass"
              iconType="png"
              headerTextEmpty="Produk Tidak Ditemukan"
              textEmpty="Silakan coba lagi dengan mengubah filter atau gunakan kata kunci lain."
            />
          )
        }
        refreshControl={<RefreshControl {...pull} />}
        onScroll={_onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        testID={IDS.PRODUCT_CARD_BTN}
        contentContainerStyle={styles.list}
      />
      {isCompareMode || !list.data ? null : <FilterButton visible={isFilterButtonVisible} onPress={handleFilter} />}
      {host.hideHeader ? null : <LocationPicker.Sheet />}
    </BaseTemplate>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: 12, paddingHorizontal: gutter.base, paddingTop: gutter.base, paddingBottom: 100 },
})
