import { normalizeBoolean } from '../params'

// The properties of analytics events that describe a motorcycle.

type Fields = Record<string, unknown>
type Maybe<T> = T | null | undefined

/** Returns only the fields that have a value. */
const withoutMissing = (fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined && value !== null))

const text = (value: unknown) => (value === undefined || value === null ? '' : String(value))
const textOrNone = (value: unknown) => (value === undefined || value === null ? undefined : String(value))
const yesNo = (value: unknown) => (normalizeBoolean(value) ? 'yes' : 'no')

/** The event properties of a product in the motorcycle list. */
export function motorDataFA(item: Maybe<object>): Fields {
  const motor = (item ?? {}) as Fields
  return withoutMissing({
    product_variant_id: textOrNone(motor.product_variant_id),
    price: textOrNone(motor.price),
    category: textOrNone(motor.category),
    name: textOrNone(motor.name),
    is_riding_test: yesNo(motor.is_riding_test),
    is_recommendation: yesNo(motor.is_recommendation),
    is_new_product: yesNo(motor.is_new_product),
  })
}

/** The event properties of a product's detail. */
export function motorDataDetailFA(detail: Maybe<object>): Fields {
  const motor = (detail ?? {}) as Fields
  return withoutMissing({
    vtk_sku: motor.vtk_sku,
    vtk_sku_id: motor.vtk_sku_id,
    md_sku_id: motor.md_sku_id ?? motor.vtk_sku_id,
    city_id: motor.city_id,
    id: motor.id,
    product_category: motor.product_category,
    product_category_id: motor.product_category_id,
    otr_price: motor.otr_price,
    product_unit: motor.product_unit,
    name: motor.type,
  })
}

export interface MotorAnalyticsRecord {
  id: string
  varian_id: string
  color_id: string
  vtk_sku: string
  vtk_sku_id: string
  city_id: string
  otr_price: string
  product_category_id: string
}

/** The event properties of the motorcycle and colour chosen in the catalogue. */
export function motorDataAnalytics(
  catalogue: Maybe<{ motorSelected?: Maybe<object>; colorSelected?: Maybe<object> }>,
): MotorAnalyticsRecord {
  const motor = (catalogue?.motorSelected ?? {}) as Fields
  const color = (catalogue?.colorSelected ?? {}) as Fields
  return {
    id: text(motor.id),
    varian_id: text(motor.variant_id),
    color_id: text(color.id),
    vtk_sku: text(color.vtk_sku),
    vtk_sku_id: text(color.vtk_sku_id),
    city_id: text(color.city_id),
    otr_price: text(color.otr_price),
    product_category_id: text(color.product_category_id),
  }
}

/** The event properties of an order on credit. */
export function motorDataAnalyticsJorf(selection: Maybe<{ product_color?: Maybe<object> }>) {
  const color = (selection?.product_color ?? {}) as Fields
  return {
    varian_id: text(color.product_variant_id),
    color_id: text(color.color_id),
    ...withoutMissing({ vtk_sku: textOrNone(color.vtk_sku) }),
    vtk_sku_id: text(color.vtk_sku_id),
    city_id: text(color.city_id),
    otr_price: text(color.otr_price),
    product_category_id: text(color.product_category_id),
    buying_method: 'KREDIT_JORF',
  }
}
