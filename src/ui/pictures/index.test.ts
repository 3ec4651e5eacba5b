import type { imageList } from '@/ui/pictures'

const pictureOf = (edition: string) => {
  process.env.EXPO_PUBLIC_EDITION = edition
  let pictures: typeof imageList | undefined
  jest.isolateModules(() => {
    pictures = require('@/ui/pictures').imageList
  })
  return pictures
}

afterEach(() => {
  delete process.env.EXPO_PUBLIC_EDITION
})

test('an edition shows its own mark, not that of the first one', () => {
  const first = pictureOf('rodana')
  const second = pictureOf('tivaro')
  expect(second?.logo).toEqual(second?.logo_tivaro)
  expect(second?.logo).not.toEqual(first?.logo)
})
