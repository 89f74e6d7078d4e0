/** A clip of the feed: one film with its sound, and subtitles in which every word has its meaning. */
import { remove, SEED, writeRows } from './files.mjs'
import { createReel, storeFilm } from './film.mjs'
import { lookUp, needMeanings, wordsIn } from './glossary.mjs'
import { textsOf } from './read.mjs'
import { storeStill } from './stage.mjs'
import { plain } from './texts.mjs'
import { inSeconds } from './voice.mjs'

export function planClip(story, words) {
  const [part] = story.parts
  if (part.steps.length === 0) throw new Error('nobody speaks')
  needMeanings(textsOf(part).flatMap(({ ko }) => wordsIn(ko, words)))
  return { ...story, lines: part.steps }
}

export async function makeClip({ id, fields, lines }, words) {
  const reel = createReel()
  const subtitles = []
  for (const [index, line] of lines.entries()) {
    const take = await reel.add(line, { leadMs: 250, tailMs: 550 })
    subtitles.push({
      id: `${id}-${index + 1}`,
      text: line.text.ko,
      roman: line.text.roman,
      startTime: take.startMs / 1000,
      endTime: take.endMs / 1000,
      ...line.text.meaning,
      wordTimings: inSeconds(take.words).map((timing) => {
        const { particle, meaning } = lookUp(timing.word, words)
        // A particle is marked only where it is the word's very end.
        return { ...timing, ...(particle && plain(timing.word) === timing.word && { particle }), meaning }
      }),
    })
  }
  reel.wait(400)
  await storeFilm(reel, { whole: `video-simulations/clips/${id}.mp4` })
  await storeStill(`video-simulations/clips/${id}.jpg`, lines[0], { lower: 0 })
  const seconds = reel.now() / 1000
  writeRows('video_subtitles', id, {
    id: `clip-${id}`,
    video_id: id,
    video_title: fields.title,
    video_duration: seconds,
    channel_url: null,
    practice_scenarios: { category_id: fields.topic, subcategory_ids: [] },
    created_at: `${fields.date}T00:00:00Z`,
    subtitles_data: subtitles,
  })
  if (!fields.lesson) return remove(`${SEED}lesson_videos/${id}.json`)
  writeRows('lesson_videos', id, {
    id: `${fields.lesson}-${id}`,
    lesson_id: fields.lesson,
    video_id: `clip-${id}`,
    display_order: 1,
    exposure_start_time: 0,
    exposure_end_time: subtitles.at(-1).endTime,
  })
}
