import Pdf from 'react-native-pdf'
import type { PdfProps } from '@/device/screen/pdf.types'

export type { PdfProps }

/** Its pages show in captured pictures. */
export const isPdfCapturable = true

/** What couldn't be read. The phone keeps it all the same, and would show the failure again for ever. */
const unreadable = new Set<string>()

/** A PDF document from the web. Its links do nothing. */
export const PdfView = ({ url, headers, cacheName, onLoad, onError, style }: PdfProps) => (
  <Pdf
    onError={(error) => {
      unreadable.add(url)
      onError?.((error as Error).message ?? String(error))
    }}
    onLoadComplete={(_pages, path) => {
      unreadable.delete(url)
      onLoad?.(path)
    }}
    // The pages around it show that they wait.
    renderActivityIndicator={() => <></>}
    source={{ uri: url, cache: !unreadable.has(url), cacheFileName: cacheName, headers }}
    style={[{ flex: 1 }, style]}
    trustAllCerts={false}
  />
)
