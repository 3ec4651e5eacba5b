import { act, fireEvent, render, screen } from '@testing-library/react'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from './Img'
import { SourceImg } from './SourceImg'
import ZoomPicture from './viewer/ZoomPicture'

// The browser's picture: 400 by 200, unless its address is a broken one.
class Picture {
  naturalWidth = 400
  naturalHeight = 200
  onload?: (event: object) => void
  onerror?: () => void
  decode = undefined
  set src(address: string) {
    setTimeout(() => (address.includes('broken') ? this.onerror?.() : this.onload?.({})), 10)
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(window, 'Image').mockImplementation(() => new Picture() as unknown as HTMLImageElement)
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

const settle = () => act(() => jest.advanceTimersByTimeAsync(200))
const shown = () => Array.from(document.querySelectorAll('img'), (picture) => picture.getAttribute('src'))

test.each([
  [{ name: 'logo' }, ['/pictures/logo@3x.webp']],
  [{ name: 'no such picture' }, []],
  [{ name: 'constructor' }, []],
  [{ name: 'https://velmo.example/a.png', isURL: true }, ['https://velmo.example/a.png']],
  [{ name: 'https://velmo.example/a.png', isURL: true, uri: '/b.png' }, ['https://velmo.example/a.png']],
  [{ name: 'https://velmo.example/a.png', isURL: true, uri: '/b.png', background: true }, ['/b.png']],
  [{ name: 'logo', uri: '/b.png' }, ['/b.png']],
  [{}, []],
])('a picture of %j shows %j', (props, addresses) => {
  render(<Img {...props} />)
  expect(shown()).toEqual(addresses)
})

test('a picture that got lost with the network comes back with it', () => {
  render(<Img isURL name="https://velmo.example/a.png" accessibilityLabel="Motor" />)
  fireEvent.error(screen.getByAltText('Motor'))
  fireEvent(window, new Event('online'))
  expect(screen.getByAltText('Motor')).toBeVisible()
})

test('a picture that is missing leaves its place empty, until there is another one', () => {
  const { rerender } = render(<Img isURL name="https://velmo.example/gone.png" accessibilityLabel="Motor" />)
  fireEvent.error(screen.getByAltText('Motor'))
  expect(screen.getByAltText('Motor')).not.toBeVisible()
  rerender(<Img isURL name="https://velmo.example/a.png" accessibilityLabel="Motor" />)
  expect(screen.getByAltText('Motor')).toBeVisible()
})

test('a background without a picture still holds its children', () => {
  render(
    <Img background>
      <Text>Isi</Text>
    </Img>,
  )
  expect(screen.getByText('Isi')).toBeInTheDocument()
})

test('a picture that fails to load gives way to another one, and stays away', async () => {
  const { rerender } = render(<SourceImg uri="/broken.png" withDefaultImage defaultImage="emptyMotor" />)
  expect(shown()).toEqual(['/broken.png'])
  await settle()
  expect(shown()).toEqual(['/pictures/emptyMotor@3x.webp'])
  rerender(<SourceImg uri="/fine.png" withDefaultImage defaultImage="emptyMotor" />)
  expect(shown()).toEqual(['/pictures/emptyMotor@3x.webp'])
})

test('a photo to zoom into that fails to load says so, and is asked for once more', async () => {
  render(<ZoomPicture uri="/broken.png" />)
  await settle()
  expect(shown()).not.toContain('/broken.png')
  fireEvent.click(screen.getByText('Coba Lagi'))
  expect(shown()).toEqual(['/broken.png'])
})

test('the height follows the proportions of the picture', async () => {
  render(<SourceImg testID="picture" uri="/wide.png" autoHeight style={{ width: 300 }} />)
  expect(shown()).toEqual([])
  await settle()
  expect(screen.getByTestId('picture')).toHaveStyle({ width: '300px', height: '150px' })
})

test('an icon that the map lacks gives way to the placeholder, or leaves its box empty', () => {
  render(
    <>
      <SvgIcon testID="known" name="iconBack" />
      <SvgIcon testID="placeholder" name="nothing" placeholder="iconBack" />
      <SvgIcon testID="empty" name="nothing" style={{ width: 24 }} />
    </>,
  )
  expect(screen.getByTestId('known').querySelector('svg')).toBeTruthy()
  expect(screen.getByTestId('placeholder').innerHTML).toBe(screen.getByTestId('known').innerHTML)
  expect(screen.getByTestId('empty')).toBeEmptyDOMElement()
  expect(screen.getByTestId('empty')).toHaveStyle({ width: '24px' })
})
