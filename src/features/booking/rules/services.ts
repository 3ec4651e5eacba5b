import type { PackageMeta, RecommendationEntry, ServiceItem } from '@/data/records/booking'
import { normalizeBoolean } from '@/helpers/params'

/** What is ticked, in the order of ticking. A service that stands alone and in a package is one and the same. */
export type Ticked = readonly ServiceItem[]

export const isTicked = (ticked: Ticked, { id }: Pick<ServiceItem, 'id'>): boolean =>
  ticked.some((service) => service.id === id)

export const isPackage = (entry: RecommendationEntry): boolean => normalizeBoolean(entry.is_package)

export const servicesOf = (entry?: RecommendationEntry): ServiceItem[] => entry?.service ?? []

/**
 * Chosen services as the workshop offers them now: their prices hang on the mileage and on the coupon, which may have
 * changed since. What isn't offered any more is gone, but a workshop that names nothing at all takes nothing back.
 */
export const asOffered = (chosen: ServiceItem[] | null, offered: ServiceItem[]): ServiceItem[] | null =>
  !chosen || !offered.length
    ? chosen
    : chosen.flatMap((service) => {
        const present = offered.find(({ id }) => id === service.id)
        return present ? [{ ...service, ...present }] : []
      })

/** Whether a package pays for one of the chosen services. */
export const paysFor = (ticked: Ticked | null | undefined, entry?: RecommendationEntry): boolean =>
  servicesOf(entry).some((service) => isTicked(ticked ?? [], service))

/** A package is ticked when all its services are. */
export const isPackageTicked = (ticked: Ticked, entry: RecommendationEntry): boolean =>
  servicesOf(entry).length > 0 && servicesOf(entry).every((service) => isTicked(ticked, service))

const tick = (ticked: Ticked, service: ServiceItem, package_meta: PackageMeta | null): Ticked =>
  isTicked(ticked, service) ? ticked : [...ticked, { ...service, is_package: Boolean(package_meta), package_meta }]

const untick = (ticked: Ticked, { id }: ServiceItem): Ticked => ticked.filter((service) => service.id !== id)

const metaOf = ({ service: _, ...meta }: RecommendationEntry): PackageMeta => meta

/** `entry` is the package in which the service was pressed. */
export const handleToggleService = (ticked: Ticked, service: ServiceItem, entry?: RecommendationEntry): Ticked =>
  isTicked(ticked, service) ? untick(ticked, service) : tick(ticked, service, entry ? metaOf(entry) : null)

/** Ticks what is missing of a package; takes a whole one off. */
export const togglePackageService = (ticked: Ticked, entry: RecommendationEntry): Ticked =>
  isPackageTicked(ticked, entry)
    ? servicesOf(entry).reduce(untick, ticked)
    : servicesOf(entry).reduce((all, service) => tick(all, service, metaOf(entry)), ticked)

/** What the workshop puts first, for somebody who has chosen nothing yet. */
export function handleAutoSelectFirstPackageService(entries: RecommendationEntry[]): Ticked {
  const [entry] = entries
  const [service] = servicesOf(entry)
  if (!entry || !service) return []
  return isPackage(entry) ? togglePackageService([], entry) : handleToggleService([], service)
}
