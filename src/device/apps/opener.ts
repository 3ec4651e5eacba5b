/** A web page gets its own tab; a call, message or mail goes to its program and must not leave an empty tab behind. */
export async function openOutside(address: string): Promise<void> {
  const link = document.createElement('a')
  link.href = address
  link.rel = 'noopener noreferrer'
  if (/^https?:/i.test(address)) link.target = '_blank'
  link.click()
}
