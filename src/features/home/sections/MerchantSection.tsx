/** Merchants nearby with offers for members. */
export const MerchantSection = () => null
