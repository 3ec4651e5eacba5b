const [width, height] = (process.env.PHONE_SIZE ?? '390x844').split('x').map(Number)
const size = { width, height, scale: 2, fontScale: 1 }
require('react-native').Dimensions.set({ window: size, screen: size })
