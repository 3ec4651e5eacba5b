/**
 * Resolves in a task of its own. Whoever opens a page sees it sooner: the browser shows it before what may wait, such as
 * its ten requests.
 */
export const nextTask = () =>
  new Promise<void>((resolve) => {
    // A timer would keep tabs in the background waiting.
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = () => {
      port1.close()
      resolve()
    }
    port2.postMessage(null)
  })
