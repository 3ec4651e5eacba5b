/** Transfers of motorcycles that wait for somebody's word. */
export const TransferMotorSection = () => null
