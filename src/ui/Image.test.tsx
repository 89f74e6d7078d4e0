import { fireEvent, render, screen } from '@testing-library/react'
import { Image } from './Image'

test('a picture stays visible when the browser reports twice that it has loaded', () => {
  render(<Image source={{ uri: 'https://example.com/hat.png' }} alt="hat" transition={120} />)
  const picture = () => screen.getByAltText('hat')
  fireEvent.load(picture())
  fireEvent.load(picture())
  expect(picture().style.opacity).not.toBe('0')
  expect(picture().className).not.toContain('-end')
})
