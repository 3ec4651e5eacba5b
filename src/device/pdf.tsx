export * from './pdf.web'
