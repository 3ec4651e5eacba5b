import { feature, screen } from '@/data/navigation/feature'

export const shopFeature = feature(() => import('./screens'), {
  CatalogH3List: screen(),
  CatalogV2FilterH3: screen(),
  ApparelAccessories: screen(),
  DetailSparepart: screen(),
  Catalog_Detail: screen(),
  LandingCart: screen(),
  CatalogH3StockInfo: screen(),
  CatalogH3DeliveryAndPayment: screen(),
  CatalogH3QR: screen(),
  OrderSuccessDetail: screen(),
  OrderSuccess: screen(),
  OrderSuccessQuestion: screen(),
  OrderSuccessConfirmation: screen(),
  OrderOnlineH3: screen(),
})
