/** What is cheap for a while: parts and vouchers. */
export const FlashSaleSection = () => null
