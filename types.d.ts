declare module '*.css'
declare module 'react-native-web/dist/*'
