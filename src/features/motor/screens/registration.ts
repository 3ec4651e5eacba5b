// Adding a motorcycle: scanning, searching, forms, the result and its rewards.

export { AddMotorLanding as Motor_SearchEngine } from './AddMotorLanding'
export { MotorManualAdd as Motor_ManualAdd } from './MotorManualAdd'
export { MotorPrePopulated as Motor_AddPoliceNumber } from './MotorPrePopulated'
