import { TypeCategory } from '@/helpers/enums'

/** A kind of points, as the row under the search box offers it. */
export interface FinderTab {
  /** "SPBU" and "qelev" are asked for in their own ways; any other is the network's word for the kind. */
  type?: string
  /** Names the kind's lists; "all" is the whole network, and leaves its place in the row empty. */
  dataName: string
  text: string
  iconName: string
  /** Places in one answer. */
  limit: number
}

export const ALL: FinderTab = { dataName: 'all', text: 'Torve', iconName: '', limit: 20 }

export const TABS: FinderTab[] = [
  ALL,
  { type: 'torve', dataName: 'torve', text: 'Bengkel', iconName: 'finderTorve', limit: 20 },
  { type: 'dealer', dataName: 'dealer', text: 'Dealer', iconName: 'finderDealer', limit: 20 },
  { type: 'SPBU', dataName: 'spbu', text: 'SPBU', iconName: 'finderGas', limit: 20 },
  { type: 'qelev', dataName: 'qelev', text: 'Tukar Baterai', iconName: 'finderElectric', limit: 20 },
]

export const isGas = (tab: FinderTab) => tab.type === 'SPBU'
export const isElectric = (tab: FinderTab) => tab.type === 'qelev'

/** The network's own categories; the electric ones come from the backend. */
export const categoriesOf = (tab: FinderTab): string[] =>
  isGas(tab) || isElectric(tab) ? [] : ['Reguler', 'Utama', TypeCategory.EV]
