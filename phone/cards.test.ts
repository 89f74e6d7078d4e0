import { router } from 'expo-router'
import { LESSON_SCREEN_TYPES, type LessonItem } from '@/core/records/lesson'
import seed from '../supabase/seed/lessons.json'
import { homeToOpen, launch, pathname, rows, signInLearner } from './harness/app'
import { seen, tap, tapUntil, touch, until } from './harness/screen'
import { photograph } from './layout/photographer'
import { heard } from './native/audio'
import { Playback } from './native/playback'
import { playCards } from './screens/cards'

const lessons = seed as unknown as { id: string; data: LessonItem[] }[]

test('lessons with every card type are played to their ends, and leave no players behind', async () => {
  const types = lessons.flatMap(({ data }) => data.map(({ screenType }) => screenType))
  expect(new Set(types)).toEqual(new Set(LESSON_SCREEN_TYPES))
  await signInLearner()
  launch()
  await homeToOpen()

  const drawn = new Set<string>()
  const drawFirst = async (name: string) => {
    if (drawn.has(name)) return
    drawn.add(name)
    await photograph(name)
  }
  for (const { id, data } of lessons) {
    router.navigate('/library/lesson')
    await tap(`lesson-card-${id}`)
    await tapUntil('screen-lesson-content', ['btn-lesson-start'])
    await playCards(data, ({ screenType }) => drawFirst(`card-${screenType}`))
    await until(`the end of ${id}`, () => /completion|streak/.test(pathname()))
    await drawFirst('lesson-end')
    await until('the way back', () => !/completion|streak/.test(pathname()) || void touch(seen(/-continue$/)))
    await until('the players to be freed', () => Playback.alive.size === 0)
  }

  await until('the backend to know', async () => {
    const completed = await rows('user_content_progress?select=content_id&status=eq.completed')
    return lessons.every(({ id }) => completed.some((row) => row.content_id === id))
  })
  expect(heard).toContainEqual(expect.stringMatching(/^file:/))
})
