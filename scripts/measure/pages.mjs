import { middle, openHome } from './phone.mjs'

/** The ways that people take most: what they press, or the route that it leads to, and what they wait for. */
const PAGES = {
  Aktivitas: { tab: 'Aktivitas', shows: 'Kode Booking' },
  Temukan: { tab: 'Temukan', shows: 'Bengkel', places: 2 },
  Profil: { tab: 'Profil', shows: 'Lihat Detail Membership' },
  'a motorcycle': { route: 'Motor_Detail', params: { id: 2001 }, shows: 'KPB1' },
  'the catalogue': { route: 'CatalogV2Landing', shows: 'Elva e:' },
  'the vouchers': { route: 'Promo_landing', shows: 'Gratis Es Teh Manis' },
}

/** Runs in the page: milliseconds until the first picture that shows it, and the longest wait between two pictures. */
function openAndWatch({ tab, route, params, shows, places = 0 }) {
  const isThere = () => {
    // Looking for it is dear on a slow processor.
    if (!document.body.textContent.includes(shows)) return false
    const found = document.evaluate(`//*[text()="${shows}"]`, document.body, null, 7, null)
    const isShown = (at) => found.snapshotItem(at).checkVisibility({ visibilityProperty: true })
    return (
      Array.from({ length: found.snapshotLength }, (_, at) => at).some(isShown) &&
      document.querySelectorAll('.leaflet-marker-icon').length >= places
    )
  }
  const from = performance.now()
  let [last, longest] = [from, 0]
  if (tab) document.querySelector(`[role="tab"][aria-label="${tab}"]`).click()
  else globalThis.rodana.open(route, params)
  return new Promise((resolve) => {
    const look = () =>
      setTimeout(() => {
        const now = performance.now()
        longest = Math.max(longest, now - last)
        last = now
        if (isThere()) resolve({ time: now - from, longest })
        else requestAnimationFrame(look)
      })
    requestAnimationFrame(look)
  })
}

/** Opens each page from a few fresh starts. */
export async function openings(phone, address, runs = 3) {
  const rows = []
  for (const [name, way] of Object.entries(PAGES)) {
    const seen = []
    for (let run = 0; run < runs; run++) {
      const { page } = await openHome(phone, address)
      seen.push(await page.evaluate(openAndWatch, way))
      await page.close()
    }
    rows.push([name, middle(seen.map(({ time }) => time)), middle(seen.map(({ longest }) => longest))])
  }
  return rows
}
