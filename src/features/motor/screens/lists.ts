// The motorcycles one has: lists, choosing one, deleting one.

export { ChooseMotorContainer as ChooseMotor } from './ChooseMotorContainer'
export { DeleteStatus as Motor_Delete_Fail, DeleteStatus as Motor_Delete_Success } from './DeleteStatus'
export { MotorDelete as Motor_Delete } from './MotorDelete'
export { MyMotor } from './MyMotor'
export { MyMotorCDB } from './MyMotorCDB'
export { SelectMotor as Motor_SelectMotor } from './SelectMotor'
