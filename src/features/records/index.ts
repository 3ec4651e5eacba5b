export { areLabelsScanned } from './labels/scanned'
export { CardHotline } from './tracking/CardHotline'
export { CategoryBannerList } from './tracking/sections'
