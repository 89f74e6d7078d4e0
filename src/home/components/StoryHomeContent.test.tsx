import { render, screen } from '@testing-library/react'
import '@/core/i18n'
import { createStoryFromPublishedCatalog } from '../model/publishedStory'
import { StoryHomeContent } from './StoryHomeContent'

test.each([
  ['begun', 'In progress', [true, false]],
  ['new', 'Up next', [false, false]],
  ['finished', null, [true, true]],
])('a drama that is %s has the heading %s', (_, expected, completed) => {
  const episodes = completed.map((isCompleted, index) => ({
    episodeId: `e${index}`,
    displayOrder: index,
    availabilityStatus: 'published',
    isPlayable: true,
    isCompleted,
  }))
  const drama = { dramaId: 'd', title: 'Rain', availabilityStatus: 'published', episodes }
  const story = createStoryFromPublishedCatalog([drama], 'en')
  render(<StoryHomeContent story={story} userLevel={null} onStoryPress={() => {}} />)
  expect(screen.getByTestId('story-hero')).toBeTruthy()
  expect(screen.queryByText(/In progress|Up next/)?.textContent ?? null).toBe(expected)
})
