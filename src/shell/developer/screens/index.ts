export {
  DevComponentContentContainer,
  DevComponentListContainer,
  DevLandingContainer,
  DevPageListContainer,
} from './catalogue'
export { Enc } from './Enc'
export { InfoCamera } from './InfoCamera'
export { InfoCameraPreview } from './InfoCameraPreview'
export { InfoContent } from './InfoContent'
export { InfoDev } from './InfoDev'
export { InfoLanding } from './InfoLanding'
export { InfoNetwork } from './InfoNetwork'
export { BaseContainer, DetailContainer, Test } from './samples'
export { UpdateDefault } from './UpdateDefault'
