import { screen } from '@testing-library/react'
import { announce } from './announce'

it('reads a message inside the open dialog, or in the page if the dialog is just closing', async () => {
  document.body.innerHTML = '<div role="dialog" aria-modal="true"></div>'
  const dialog = screen.getByRole('dialog')
  announce('Kode disalin')
  expect(dialog).toContainElement(await screen.findByText('Kode disalin'))

  announce('Tautan disalin')
  dialog.remove()
  expect(await screen.findByText('Tautan disalin')).toBeInTheDocument()
})
