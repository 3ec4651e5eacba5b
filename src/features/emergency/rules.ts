import type { EmergencyCity, EmergencyProblem, EmergencyProvince } from '@/data/records/emergency'

type Id = number | string

/** The cities of a province; ids come as numbers or as their text. */
export const filterCityWithProvinceCode = (
  cities: EmergencyCity[],
  provinces: EmergencyProvince[],
  code: string,
): EmergencyCity[] => {
  const province = provinces.find((known) => known.code === code)
  return province ? cities.filter(({ province_id }) => String(province_id) === String(province.id)) : []
}

const SHORTEST_ADDRESS = 6
export const isAddress = (text: string) => text.trim().length >= SHORTEST_ADDRESS

/** None of the list: it has to be told in words. */
export const OTHER_PROBLEM = 'Lainnya'

export const toggled = (ids: Id[], id: Id): Id[] =>
  ids.includes(id) ? ids.filter((known) => known !== id) : [...ids, id]

export function canSendProblems(problems: EmergencyProblem[], chosen: Id[], otherReason: string): boolean {
  const other = problems.find(({ title }) => title === OTHER_PROBLEM)
  return chosen.length > 0 && !(other && chosen.includes(other.id) && !otherReason)
}
