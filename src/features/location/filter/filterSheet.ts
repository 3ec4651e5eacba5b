import type { PickerOption } from '@/data/records/location'
import type { FilterForm, LocationPickerControl } from './useLocationPickerControl'

/** One choice of a sheet: a field to tap, and the list that it opens. */
export interface FilterField {
  /** The value of the form that it edits. */
  name: string
  label: string
  placeholder: string
  /** The name of the chosen option. */
  value?: string
  disabled?: boolean
  /** Above the list. */
  title: string
  /** What the search box looks for: "Cari Kota". */
  subtitle: string
  options: PickerOption[] | (() => Promise<PickerOption[]>)
  /** What the options depend on: cities on their province. Another value asks for another list. */
  of?: number | string
  /** The fields that a choice here empties. */
  clears?: string[]
}

/** A sheet with fields, each of which opens a list: what it asks, and what becomes of the answers. */
export interface FilterSheetConfig {
  title: string
  /** Lists that were loaded are kept under it. */
  name: string
  searchField?: boolean
  fields: (given: { form: FilterForm }) => FilterField[]
  /** Small print under the fields. */
  notes?: string[]
  /** Whether the form may be saved; without it always. */
  isReady?: (form: FilterForm) => boolean
  /** Keeps the choice. The sheet closes once that is done; a failure is shown and leaves it as it was filled in. */
  onSubmit: (given: { control: LocationPickerControl; form: FilterForm }) => void | Promise<void>
}

const COPY: Record<string, { title: string; copy: string }> = {
  province: { title: 'Pilih Provinsi', copy: 'Provinsi' },
  city: { title: 'Pilih Kota', copy: 'Kota' },
  region: { title: 'Pilih Area', copy: 'Area' },
}

/** The heading of a field's list, and what its search box looks for. */
export const getCopy = (field: string) => COPY[field] ?? { title: '', copy: '' }
