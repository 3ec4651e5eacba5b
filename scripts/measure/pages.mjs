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

/** Runs in the page: milliseconds until the frame that shows it, and the longest wait from one frame to the next. */
function openAndWatch({ tab, route, params, shows, places = 0 }) {
  // From the outside in: a look into a page that isn't in sight would make the browser lay that out.
  const isInSight = (element) =>
    !element || (isInSight(element.parentElement) && element.checkVisibility({ visibilityProperty: true }))
  const isThere = () => {
    // Looking for it is dear on a slow processor.
    if (!document.body.textContent.includes(shows)) return false
    const found = document.evaluate(`//*[text()="${shows}"]`, document.body, null, 7, null)
    return (
      Array.from({ length: found.snapshotLength }, (_, at) => found.snapshotItem(at)).some(isInSight) &&
      document.querySelectorAll('.leaflet-marker-icon').length >= places
    )
  }
  return new Promise((resolve) => {
    let [from, last, longest, isDrawn] = [0, 0, 0, false]
    const look = () => {
      const now = performance.now()
      longest = Math.max(longest, now - last)
      last = now
      // Whatever stands in the page when a frame begins is seen when the next one does.
      if (isDrawn) return resolve({ time: now - from, longest })
      isDrawn = isThere()
      requestAnimationFrame(look)
    }
    const press = () => {
      from = last = performance.now()
      requestAnimationFrame(look)
      if (tab) document.querySelector(`[role="tab"][aria-label="${tab}"]`).click()
      else globalThis.rodana.open(route, params)
    }
    requestAnimationFrame(() => setTimeout(press))
  })
}

/** Opens each page from a few fresh starts, in turns with the empty page, which tells the machine's pace. */
export async function openings(phone, address, showEmptyPage, runs = 5) {
  const rows = []
  for (const [name, way] of Object.entries(PAGES)) {
    const [seen, paces] = [[], []]
    for (let run = 0; run < runs; run++) {
      paces.push(...(await showEmptyPage()))
      const { page } = await openHome(phone, address)
      seen.push(await page.evaluate(openAndWatch, way))
      await page.close()
    }
    const [time, longest] = ['time', 'longest'].map((what) => middle(seen.map((opening) => opening[what])))
    rows.push({ name, time, longest, pace: middle(paces) })
  }
  return rows
}
