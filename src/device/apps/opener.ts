import { ports } from '@/device/ports'

/** A web page gets its own tab; a call, message or mail goes to its program and must not leave an empty tab behind. */
export async function openOutside(address: string): Promise<void> {
  if (!/^https?:/i.test(address)) {
    const link = document.createElement('a')
    link.href = address
    link.click()
    return
  }
  // Asked for with `noopener`, a tab that came couldn't be told from none.
  const tab = window.open(address, '_blank')
  if (tab) tab.opener = null
  else offer(address)
}

/** Safari opens a tab only for a press, not for what a request has led to. */
const offer = (address: string) =>
  ports.showModal({
    title: 'Halaman siap dibuka',
    text: 'Tekan "Buka" untuk melihatnya di tab baru.',
    iconName: 'iconSuccess',
    buttonYes: 'Buka',
    buttonNo: 'Tutup',
    onButtonPressYes: () => void openOutside(address),
  })
