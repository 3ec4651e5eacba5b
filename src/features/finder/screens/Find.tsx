import { StatusBar, StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { useMdConfig } from '@/data/queries/useMdConfig'
import type { TorveRecord } from '@/data/records/finder'
import { servicesAction } from '@/data/store/actions'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { createMarkerLists } from '@/helpers/trade/finderLists'
import { useInsets } from '@/ui/kit/SafeArea'
import { NetworkLogDot } from '@/ui/pages/NetworkLogDot'
import { appColors } from '@/ui/theme'
import { openGallery } from '../components/placeParts'
import { FinderPromo } from '../find/FinderPromo'
import { FindHeader } from '../find/FindHeader'
import { type PlaceAction, TorveDetail } from '../find/TorveDetail'
import { TorveListsView } from '../find/TorveListsView'
import { categoriesOf, isElectric, isGas } from '../find/tabs'
import { useFind } from '../find/useFind'
import { FinderMap, pinOf } from '../map/FinderMap'
import { MapButton } from '../map/MapButton'
import { MapLoading, MapTrouble } from '../map/MapNotice'
import { openMaps } from '../map/openMaps'
import type { FindParams } from '../params'
import { isSet } from '../rules'

/** The network's places around the person, on a map and as a list. */
export function Find(props: ScreenProps<FindParams | undefined>) {
  const { top } = useInsets()
  const { dashboard } = useMdConfig()
  const find = useFind(props)
  const { map, choice, places, shown, isListView } = find
  const { tabData } = choice
  const hasCategory = isElectric(tabData) || categoriesOf(tabData).length > 0

  const looked = shown.details ?? shown.entry
  const chosen = shown.isOpen ? looked : map.destination
  const markers = createMarkerLists<TorveRecord>(
    { [tabData.dataName]: places.onMap },
    // An outlet is in no list: its pin stays when its sheet goes.
    chosen ?? looked,
    tabData,
    map.centre,
  )

  return (
    <View style={styles.page}>
      {find.isFocused ? <StatusBar barStyle="dark-content" backgroundColor={white} /> : null}
      {find.isFocused ? (
        <FinderMap
          map={map}
          onRest={find.onRegionChangeComplete}
          onPress={shown.close}
          markers={markers.flatMap((place) =>
            pinOf(place, {
              image: isGas(tabData) ? 'iconPinGas' : isElectric(tabData) ? 'iconPinBattery' : 'iconPin',
              isChosen: place.id === chosen?.id,
              onPress: () => find.handleList(place as TorveRecord),
            }),
          )}
        />
      ) : null}
      {places.isLoading ? <MapLoading top={top + 176} /> : null}
      {shown.isOpen ? null : (
        <MapButton
          image="iconLocationCenter"
          label="Lokasi saya"
          bottom={map.destination ? FOOT + ABOVE_TOAST : FOOT}
          onPress={find.handleToCurrentLocation}
        />
      )}
      <MapTrouble map={map} isFailed={places.isFailed} onRetry={places.retry} bottom={FOOT} />
      {find.isFocused ? (
        <TorveDetail
          isShowDetail={shown.isOpen}
          data={shown.details}
          tabData={tabData}
          torveDetailsIsLoading={shown.isLoading}
          buttonLeftText="Arahkan Saya"
          buttonRightText="Servis Di Sini"
          handleButton={handleTorveDetail}
          handleImages={openGallery}
          onTorveClose={shown.close}
        />
      ) : null}
      <TorveListsView
        isListView={isListView}
        tab={tabData}
        places={places.listed}
        error={places.error}
        isLoadingMore={places.isLoadingMore}
        isMoreFailed={places.isMoreFailed}
        searchKey={choice.textInput}
        hideDistance={isSet(dashboard?.findTorve?.hideDistance)}
        top={top + (hasCategory ? 180 : 140)}
        handleOnlistPress={find.choose}
        handleOnMapPress={find.handleMapLists}
        handleLoadMore={places.loadMoreData}
        onRetry={places.retry}
      />
      <FindHeader
        choice={choice}
        isListView={isListView}
        onOpenList={find.openList}
        onCloseList={find.closeList}
        onChooseTab={find.setTabs}
      />
      <NetworkLogDot />
      <FinderPromo />
    </View>
  )
}

function handleTorveDetail(place: TorveRecord, kind: PlaceAction) {
  if (kind === 'direction') {
    appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.directMapsTorveTemukanJaringan)
    openMaps(place)
  } else {
    appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.directBookingServiceTemukanJaringan)
    servicesAction.show(place)
  }
}

const { white } = appColors.collection
/** Points between the map's foot and what stands there: the tab bar below has a height of its own. */
const FOOT = 36
/** The length of the way stands in a toast. */
const ABOVE_TOAST = 90

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#f2efe9' } })
