import { useEffect, useRef, useState } from 'react'
import type { TorveRecord } from '@/data/records/finder'
import type { RelaxCategory, RelaxPost } from '@/data/records/homecoming'
import { userAction } from '@/data/store/actions'
import { useFinderMap } from '@/features/finder'
import { searched } from '@/helpers/searchKeyword'
import { useRelaxPosts } from '../api/restPoints'
import { pinnedPosts } from './rules'

/** How much of the map a chosen place shows. */
const SPAN = { latitudeDelta: 0.0152, longitudeDelta: 0.0121 }
/** A post as the finder's map knows places. */
const placeOf = ({ name, latitude, longitude }: RelaxPost): TorveRecord => ({ name, latitude, longitude })
/** So long the map itself still moves to a place, or to the way there. */
const TO_PLACE = 3500
const TO_WAY = 2500

/** The map of a category's places: its pins, the search, one chosen place and the way there. */
export function useRestPointMap(category: RelaxCategory, sheetHeight: number) {
  const [itemSelected, setSelected] = useState<RelaxPost>()
  const [showItemDetail, setDetail] = useState(false)
  const [isSearching, setSearching] = useState(false)
  const [textInput, setText] = useState('')
  const [isNearWanted, setNearWanted] = useState(false)
  /** Until then, a move of the map is not the person's. */
  const movesUntil = useRef(0)

  const map = useFinderMap({
    // The way waited for the position.
    onLocated: () => {
      if (map.destination) showWay(map.destination)
    },
  })
  const posts = useRelaxPosts(category.id, isNearWanted ? map.user : undefined)

  useEffect(() => {
    userAction.getLocation().catch(() => undefined)
  }, [])

  const expectMove = (milliseconds: number) => {
    movesUntil.current = Date.now() + milliseconds
  }
  function showWay(place: TorveRecord) {
    expectMove(TO_WAY)
    map.handleDirection(place)
  }
  const locate = () => {
    setNearWanted(true)
    return map.locate()
  }

  return {
    map,
    posts,
    markers: pinnedPosts(posts.data, map.centre ?? map.start, itemSelected),
    rows: searched(posts.data ?? [], textInput, ({ name }) => [name]),
    itemSelected,
    showItemDetail,
    closeDetail: () => setDetail(false),
    isSearching,
    textInput,
    setText,
    search: () => {
      setSearching(true)
      setDetail(false)
    },
    leaveSearch: () => setSearching(false),
    choose: (post: RelaxPost) => {
      setSearching(false)
      map.endWay()
      setSelected(post)
      setDetail(true)
      expectMove(TO_PLACE)
      map.centreOn(placeOf(post), SPAN, sheetHeight)
    },
    locate,
    direct: (post: RelaxPost) => {
      setDetail(false)
      showWay(placeOf(post))
      if (!map.user) void locate()
    },
    /** Whoever moves the map on is done with the place. */
    onRest: () => {
      if (Date.now() < movesUntil.current) return
      setDetail(false)
      map.endWay()
    },
  }
}
