import type { ComparedMotor, MotorCatalogProduct } from '@/data/records/catalogue'

type Specification = NonNullable<MotorCatalogProduct['product_specification_catalog']>[number]

/** One line of the comparison: what either motorcycle has there. */
interface ComparedLine {
  name: string
  init?: string
  compare?: string
}

export interface ComparedGroup {
  name: string
  data: ComparedLine[]
}

const groupOf = ({ specification_group }: Specification) => specification_group || 'Lainya'
const specificationsOf = (motor?: ComparedMotor | null) => motor?.product_specification_catalog ?? []

/** The left motorcycle says what is compared; without one, or when it tells nothing, the right one does. */
export function compareSpecifications(left?: ComparedMotor | null, right?: ComparedMotor | null): ComparedGroup[] {
  const [init, compare] = [specificationsOf(left), specificationsOf(right)]
  const groups = new Map<string, ComparedLine[]>()
  for (const line of init.length ? init : compare) {
    const group = groupOf(line)
    const valueIn = (list: Specification[]) =>
      list.find((other) => other.name === line.name && groupOf(other) === group)?.value
    const data = groups.get(group) ?? []
    groups.set(group, [...data, { name: line.name, init: valueIn(init), compare: valueIn(compare) }])
  }
  return [...groups].map(([name, data]) => ({ name, data }))
}
