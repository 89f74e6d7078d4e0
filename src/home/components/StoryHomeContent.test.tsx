import { render, screen } from '@testing-library/react'
import '@/core/i18n'
import { createStoryFromPublishedCatalog } from '../model/publishedStory'
import { StoryHomeContent } from './StoryHomeContent'

test.each([false, true])('a drama that is finished (%s) is not called in progress', (isCompleted) => {
  const episodes = [
    { episodeId: 'e', displayOrder: 1, availabilityStatus: 'published', isPlayable: true, isCompleted },
  ]
  const drama = { dramaId: 'd', title: 'Rain', availabilityStatus: 'published', episodes }
  const story = createStoryFromPublishedCatalog([drama], 'en')
  render(<StoryHomeContent story={story} userLevel={null} onStoryPress={() => {}} />)
  expect(screen.getByTestId('story-hero')).toBeTruthy()
  expect(screen.queryByText('In progress') === null).toBe(isCompleted)
})
