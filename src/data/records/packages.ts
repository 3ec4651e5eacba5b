/** A prepaid service package that a person holds for one motorcycle. */
export interface ContractServicePackage {
  id: number | string
  package_name?: string
  package_code?: string
  /** The workshops where it is good; everywhere when there are none. */
  torve?: { torve_code: string }[] | null
}
