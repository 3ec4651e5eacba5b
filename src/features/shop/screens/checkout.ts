export { CartQrContainer as CatalogH3QR } from '../checkout/CartQrContainer'
export { DeliveryAndPaymentContainer as CatalogH3DeliveryAndPayment } from '../checkout/DeliveryAndPaymentContainer'
export { StockInformationContainer as CatalogH3StockInfo } from '../checkout/StockInformationContainer'
