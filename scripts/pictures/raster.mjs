import { writeFileSync } from 'node:fs'
import { launchBrowser } from '../browser.mjs'

/** Draws SVG texts into files: `{ svg, file, scale, quality }`, as WebP or, by the file's ending, PNG. */
export async function raster(jobs) {
  const browser = await launchBrowser()
  const page = await browser.newPage()
  for (const { svg, file, scale = 1, quality = 0.9 } of jobs) {
    const data = await page.evaluate(
      async ({ svg, scale, quality, type }) => {
        const image = new Image()
        image.src = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }))
        await image.decode()
        const canvas = document.createElement('canvas')
        canvas.width = image.naturalWidth * scale
        canvas.height = image.naturalHeight * scale
        canvas.getContext('2d').drawImage(image, 0, 0, canvas.width, canvas.height)
        URL.revokeObjectURL(image.src)
        return canvas.toDataURL(type, quality).split(',')[1]
      },
      { svg, scale, quality, type: file.endsWith('.png') ? 'image/png' : 'image/webp' },
    )
    writeFileSync(file, Buffer.from(data, 'base64'))
  }
  await browser.close()
}
