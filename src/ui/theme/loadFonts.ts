export * from './loadFonts.web'
