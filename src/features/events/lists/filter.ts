import type { EventFilterOption } from '@/data/records/events'

const ALL = 'all'

/** "all" is chosen exactly while every other option is. */
export function calculateNewMultiState(chosen: string[], pressed: string, options: EventFilterOption[]): string[] {
  if (pressed === ALL) return chosen.includes(ALL) ? [] : options.map(({ value }) => value)
  const toggled = chosen.includes(pressed) ? chosen.filter((value) => value !== pressed) : [...chosen, pressed]
  const real = toggled.filter((value) => value !== ALL)
  const count = options.filter(({ value }) => value !== ALL).length
  if (!count || real.length !== count) return real
  return toggled.includes(ALL) ? toggled : [...toggled, ALL]
}

/** How a filter travels: none when everything is wanted. */
export const transformArrayToParam = (values?: string[]) =>
  values?.length && !values.includes(ALL) ? values.join(',') : undefined

/** Without the fields that say nothing. */
export const cleanObject = <Params extends object>(params: Params): Partial<Params> =>
  Object.fromEntries(
    Object.entries(params).filter(([, value]) => value !== null && value !== undefined && value !== ''),
  ) as Partial<Params>
