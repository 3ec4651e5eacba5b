import Pdf from 'react-native-pdf'
import type { PdfProps } from '@/device/pdf.types'

export type { PdfProps }

/** Its pages show in captured pictures. */
export const isPdfCapturable = true

/** A PDF document from the web. Its links do nothing. */
export const PdfView = ({ url, headers, cacheName, onLoad, onError, style }: PdfProps) => (
  <Pdf
    onError={(error) => onError?.((error as Error).message ?? String(error))}
    onLoadComplete={(_pages, path) => onLoad?.(path)}
    source={{ uri: url, cache: true, cacheFileName: cacheName, headers }}
    style={[{ flex: 1 }, style]}
    trustAllCerts={false}
  />
)
