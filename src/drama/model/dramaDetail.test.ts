import type { ContentProgress } from '@/core/records/progress'
import type { DramaCatalogEpisode, DramaCatalogItem } from '../types'
import {
  findDramaChat,
  findNumberToFinish,
  findUpNextEpisode,
  getDramaFlashCardStartIndex,
  layFinishedOver,
} from './dramaDetail'

/** One letter an episode: new, watched, done with its cards, locked. */
const episodesOf = (letters: string): DramaCatalogEpisode[] =>
  [...letters].map((letter, index) => ({
    episodeId: `e${index + 1}`,
    displayOrder: index,
    availabilityStatus: 'published',
    isPlayable: letter !== 'l',
    isCompleted: 'wd'.includes(letter),
    isFlashCardsCompleted: letter === 'd',
  }))

test.each([
  ['wn', 'e2'],
  ['dwl', 'e2'],
  ['dd', 'e1'],
  ['ll', undefined],
])('of the episodes %s, %s is up next', (letters, episodeId) => {
  expect(findUpNextEpisode(episodesOf(letters))?.episodeId).toBe(episodeId)
})

test.each([
  ['wnl', 3, 2],
  ['wnll', 4, 3],
  ['wnlc', 4, null],
  ['wcl', 3, null],
])('of the episodes %s, number %s opens after number %s', (letters, number, toFinish) => {
  const episodes = episodesOf(letters).map((episode, index) => ({
    ...episode,
    requiresPreviousCompletion: index > 0,
    availabilityStatus: letters[index] === 'c' ? 'coming_soon' : 'published',
  }))
  expect(findNumberToFinish(episodes, episodes[number - 1]!)).toBe(toFinish)
})

test.each([
  ['nll', ['e1', 'e3'], { entrypoint: { dramaEpisodeId: 'e1' }, isLocked: true }],
  ['wwn', ['e1', 'e2', 'e3'], { entrypoint: { dramaEpisodeId: 'e2' }, isLocked: false }],
  ['nll', ['e2'], null],
])('the chat of the episodes %s with chats at %j', (letters, ids, chat) => {
  const entrypoints = ids.map((dramaEpisodeId) => ({ dramaEpisodeId, availabilityType: 'episode_completed' }))
  expect({ chat: findDramaChat(episodesOf(letters), entrypoints) }).toMatchObject({ chat })
})

test.each([
  ['in_progress', 7.6, 4],
  ['in_progress', -3, 0],
  ['in_progress', 2, 2],
  ['completed', 2, 0],
])('five cards, %s at %s, start at %s', (status, problemIndex, index) => {
  expect(getDramaFlashCardStartIndex({ status, metadata: { problemIndex } } as ContentProgress, 5)).toBe(
    index,
  )
})

test.each([
  ['nll', ['e1'], [], 'wnl'],
  ['wnl', ['e2'], ['e1'], 'dwn'],
  ['nlc', ['e1', 'e2'], [], 'wwc'],
  ['dnl', [], [], 'dnl'],
])(
  'of the episodes %s, once %j are finished, and the cards of %j, the page shows %s',
  (before, done, cards, after) => {
    const withOutcome = (letters: string) =>
      episodesOf(letters).map((episode, index) =>
        letters[index] === 'c'
          ? { ...episode, availabilityStatus: 'coming_soon', isPlayable: false }
          : { ...episode, accessStatus: episode.isPlayable ? 'playable' : 'locked' },
      )
    const drama = { availabilityStatus: 'published', episodes: withOutcome(before) } as DramaCatalogItem
    const finishedAt = new Map(done.map((id) => [id, 'now']))
    const { episodes } = layFinishedOver(drama, finishedAt, cards)
    expect(episodes).toMatchObject(withOutcome(after))
  },
)
