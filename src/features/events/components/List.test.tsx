import { fireEvent, render, screen } from '@testing-library/react'
import { List } from './List'

it('says that there is more which could not be loaded, and asks for it again', () => {
  const onLoadMore = jest.fn()
  const list = { items: [{ id: 1, name: 'Velmo Expo' }], hasNextPage: true, onLoadMore }
  const { rerender } = render(<List {...list} isFetchNextPageError />)
  expect(onLoadMore).not.toHaveBeenCalled()
  fireEvent.click(screen.getByText(/Coba Lagi/))
  expect(onLoadMore).toHaveBeenCalledTimes(1)
  rerender(<List {...list} />)
  expect(screen.queryByText(/Coba Lagi/)).toBeNull()
})
