import { feature, screen } from '@/data/navigation/feature'
import type {
  ArticleParams,
  CartParams,
  OrderDetailParams,
  OrderQuestionParams,
  OrderSuccessParams,
  PartTrackingParams,
  RecommendationParams,
  ShopFilterParams,
  ShopListParams,
  SparePartParams,
  StockParams,
} from './params'

export const shopFeature = feature(() => import('./screens'), {
  CatalogH3List: screen<ShopListParams>(),
  CatalogV2FilterH3: screen<ShopFilterParams>({ internal: true }),
  ApparelAccessories: screen<RecommendationParams>(),
  DetailSparepart: screen<SparePartParams>(),
  Catalog_Detail: screen<ArticleParams>(),
  LandingCart: screen<CartParams>(),
  CatalogH3StockInfo: screen<StockParams>(),
  CatalogH3DeliveryAndPayment: screen(),
  CatalogH3QR: screen(),
  OrderSuccessDetail: screen<OrderDetailParams>(),
  OrderSuccess: screen<OrderSuccessParams>({ internal: true }),
  OrderSuccessQuestion: screen<OrderQuestionParams>({ internal: true }),
  OrderSuccessConfirmation: screen({ internal: true }),
  OrderOnlineH3: screen<PartTrackingParams>({ internal: true }),
})
