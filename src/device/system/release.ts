/**
 * A newer release takes the downloads of the older one away: an app that was left open finds them only by starting anew.
 * Without an answer nothing happens.
 */
export async function restartIfOutdated(restart = () => location.reload()): Promise<void> {
  const ownStart = document.querySelector('script[src]')?.getAttribute('src')
  const page = await fetch('/', { cache: 'no-store' }).then(
    (answer) => (answer.ok ? answer.text() : undefined),
    () => undefined,
  )
  if (ownStart && page && !page.includes(ownStart)) restart()
}
