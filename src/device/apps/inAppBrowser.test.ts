/** Loads the modules again for each browser, as they read its name only once. */
function openIn(userAgent: string) {
  jest.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent)
  jest.resetModules()
  return {
    ...(require('@/device/ports') as typeof import('@/device/ports')),
    ...(require('@/device/apps/calendar') as typeof import('@/device/apps/calendar')),
    ...(require('@/device/apps/links') as typeof import('@/device/apps/links')),
    ...(require('@/device/apps/share') as typeof import('@/device/apps/share')),
    ...(require('@/device/storage/files') as typeof import('@/device/storage/files')),
    toast: require('@/device/messages/toast') as typeof import('@/device/messages/toast'),
  }
}

const PICTURE = 'data:image/png;base64,iVBORw0KGgo='
const WEB_VIEW = 'Mozilla/5.0 (Linux; Android 14; SM-A155F; wv) Version/4.0 Chrome/131.0.0.0 Mobile Safari/537.36'

beforeEach(() => {
  Object.assign(URL, { createObjectURL: () => 'blob:picture', revokeObjectURL: () => {} })
  globalThis.fetch = async () => new Response(new Blob([], { type: 'image/png' }))
  jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => {})
})

it.each([
  ['Instagram', `${WEB_VIEW} Instagram 358.0.0.51.95 Android`],
  ['Facebook', `${WEB_VIEW} [FB_IAB/FB4A;FBAV/490.0.0.63.82;]`],
  ['Messenger on an iPhone', 'Mozilla/5.0 (iPhone) AppleWebKit/605.1.15 [FBAN/MessengerForiOS;FBAV/480.0]'],
  ['TikTok', `${WEB_VIEW} trill_370103 BytedanceWebview/d8a21c6`],
])('neither leaves the app unasked nor claims to have saved a file in the browser of %s', async (_, userAgent) => {
  const { connectDevice, files, Link, localCalendar, shareTo, toast } = openIn(userAgent)
  const showModal = jest.fn()
  connectDevice({ showModal })
  const openTab = jest.spyOn(window, 'open')
  const showToast = jest.spyOn(toast, 'showToast')

  Link.whatsapp('081234567890')
  expect(showModal).toHaveBeenCalledWith(expect.objectContaining({ title: 'Buka di tab ini?' }))
  expect(openTab).not.toHaveBeenCalled()

  await expect(files.saveImage(PICTURE, 'tiket.png')).rejects.toThrow('tidak bisa menyimpan gambar')
  expect(
    await localCalendar.addCalendarEvent({ title: 'Servis', startDate: '2026-05-06', endDate: '2026-05-06' }),
  ).toBe(false)
  await shareTo('whatsapp', { url: PICTURE })
  expect(showToast).toHaveBeenCalledWith({ text: 'Gambar tidak bisa diunduh di browser ini' })
})

it('opens tabs and saves files in a browser that only has the WebView of Android in its name', async () => {
  const { files, Link } = openIn(WEB_VIEW)
  const openTab = jest.spyOn(window, 'open').mockReturnValue({} as Window)
  Link.url('https://contoh.id')
  expect(openTab).toHaveBeenCalledTimes(1)
  await files.saveImage(PICTURE, 'tiket.png')
})
