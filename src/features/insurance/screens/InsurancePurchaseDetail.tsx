import { useNeeded } from '@/data/hooks/useNeeded'
import type { ScreenProps } from '@/data/navigation/feature'
import type { InsuredParams } from '../params'
import { ProductPage } from '../purchase/ProductPage'
import { useSelectedPackage } from '../purchase/selectedPackage'

/** The chosen package, before anything is bought. */
export function InsurancePurchaseDetail({ navigation, route }: ScreenProps<InsuredParams>) {
  const product = useSelectedPackage()?.product_data
  useNeeded(navigation, product)
  const buy = () => navigation.navigate('InsurancePurchaseMotorPicker', { buyInsuranceFlow: true, ...route.params })
  // Only the list's price: which one the motorcycle gets is still to be seen.
  return <ProductPage product={product && { ...product, price: null }} button={{ text: 'BELI', onPress: buy }} />
}
