import { render, screen } from '@testing-library/react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import '@/core/i18n'
import { DramaDetailScreen } from './DramaDetailScreen'

const metrics = {
  frame: { x: 0, y: 0, width: 393, height: 852 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}

test.each([
  [1, ['drama-detail-episode-e2']],
  [2, []],
])('with %s of two episodes watched, %j are up next, and one is within reach', (watched, upNext) => {
  const episodes = [1, 2].map((number) => ({
    episodeId: `e${number}`,
    title: `Part ${number}`,
    displayOrder: number,
    availabilityStatus: 'published',
    isPlayable: true,
    isCompleted: number <= watched,
  }))
  const drama = { dramaId: 'd', title: 'Rain', availabilityStatus: 'published', episodes }
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <DramaDetailScreen drama={drama} locale="en" onEpisodePress={() => {}} />
    </SafeAreaProvider>,
  )
  const cards = screen.getAllByTestId(/^drama-detail-episode-/)
  expect(
    cards.filter((card) => card.textContent?.includes('Up next')).map((card) => card.dataset.testid),
  ).toEqual(upNext)
  expect(screen.getByTestId('drama-detail-sticky-play')).toBeTruthy()
})
