// The page itself declares the faces, so that they arrive beside the app's code.
const AT_START = ['Montserrat-Regular', 'Montserrat-Medium', 'Montserrat-SemiBold', 'Montserrat-Bold']
const PATIENCE = 3000

/** To be awaited before the first text is drawn, so that no text jumps. Never rejects: without them the app still reads. */
export async function loadFonts() {
  if (!document.fonts) return
  const loaded = Promise.allSettled(AT_START.map((family) => document.fonts.load(`1em ${family}`)))
  await Promise.race([loaded, new Promise((resolve) => setTimeout(resolve, PATIENCE))])
}
