import type { MotorRecord } from '../records/motor'
import { get, post } from './define'

export const motorEndpoints = {
  addMotor: post(),
  checkEngineMotor: post(),
  checkEngineMotorV3: post(),
  checkMotorQr: post(),
  getMotorCertificationDetailV2: get(),
  getMotorCertificationV2: get(),
  getMotorDetail: get(),
  getMyMotor: get<MotorRecord[]>(),
  getMyMotorCDB: get(),
  getTypeMotor: get(),
  getUnitMotor: get(),
  getValidAddMotor: get(),
  getWarrantyDetail: get(),
  motorCDBDelete: post(),
  motorChooseFirstReward: post(),
  motorDelete: post(),
  motorFirstReward: post(),
  postMotorCertConfirmation: post(),
  requestAddMotor: post(),
  requestAddMotorReason: post(),
  requestMotorCertificationV2: post(),
  requestSetPrimaryBattery: post(),
  updateFirebaseDb: post(),
  updateMotor: post(),
}
