/** Has every page of a browser context keep count of what its app is doing. */
export const watchRest = (context) => context.addInitScript({ path: new URL('watch.js', import.meta.url).pathname })

/** The app has done all that the last touch set going. */
export const atRest = (page) =>
  page.waitForFunction(() => globalThis.journey?.isAtRest() ?? true, null, { polling: 30 })

/** Something was done to the app other than by finger or key. */
export const stir = (page) => page.evaluate(() => globalThis.journey?.stir())

/** The app is at rest, and its picture no longer changes; one that never stands still is given two seconds. */
export async function drawn(page) {
  await atRest(page)
  const end = Date.now() + 2000
  for (let last, now; !last || (!last.equals(now) && Date.now() < end); ) {
    last = now
    now = await page.screenshot()
  }
}

/** Opens the app as on the phone of somebody who signed in before. `load` goes to it, `session` is the demo backend's. */
export async function loadSignedIn(page, session, load) {
  const given = await page.addInitScript((value) => Object.assign(globalThis, { signedIn: value }), session)
  await load()
  // Whoever signs out stays so.
  await given.dispose()
}
