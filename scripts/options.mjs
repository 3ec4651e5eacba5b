/** The words that a script was called with, but for the options that have been asked for. */
export const args = process.argv.slice(2)

export const option = (name, otherwise) => {
  const at = args.indexOf(`--${name}`)
  return at < 0 ? otherwise : args.splice(at, 2)[1]
}
