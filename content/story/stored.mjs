/** Films and recordings as the app finds them: from the rows alone, without the story's file. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { MEDIA, SEED } from './files.mjs'

const rowsOf = (table) =>
  (existsSync(SEED + table) ? readdirSync(SEED + table) : []).map((file) =>
    JSON.parse(readFileSync(`${SEED}${table}/${file}`, 'utf8')),
  )
const ofSeconds = (words) =>
  words.map(({ word, startTime, endTime }) => ({ word, start: startTime, end: endTime }))
const ofMs = (words, fromMs = 0) =>
  words.map(({ text, startMs, endMs }) => ({
    word: text,
    start: (fromMs + startMs) / 1000,
    end: (fromMs + endMs) / 1000,
  }))

function* ofSimulation({ id, data }) {
  const folder = `${MEDIA}video-simulations/${id}/`
  const film = (picture, sound, segments) => ({
    picture: folder + picture,
    sound: folder + sound,
    lines: segments.map(({ words }) => ofSeconds(words)),
  })
  yield film('main.mp4', 'main_audio.m4a', data.segments)
  const [{ videoFilename, audioFilename }] = data.teachingGroupAssets
  yield film(
    videoFilename,
    audioFilename,
    data.teachingGroupAssets.flatMap(({ segments }) => segments),
  )
  for (const { segments, sourceClips } of data.teachingGroupAssets) {
    for (const { clipId, storagePath, audioStoragePath } of sourceClips) {
      const own = segments.filter(({ videoFileId }) => videoFileId === clipId)
      const start = own[0].startTime
      const times = ({ word, startTime, endTime }) => ({
        word,
        start: startTime - start,
        end: endTime - start,
      })
      const [picture, sound] = [storagePath, audioStoragePath].map(
        (path) => `${MEDIA}video-simulations/${path}`,
      )
      yield { picture, sound, lines: own.map(({ words }) => words.map(times)) }
    }
  }
  for (const [index, { nextOptions }] of data.segments.entries()) {
    for (const [place, { words }] of nextOptions.entries())
      yield { sound: `${folder}${String(index).padStart(2, '0')}${place + 1}.mp3`, lines: [ofSeconds(words)] }
  }
}

function* ofDrama({ runtime }) {
  const film = ({ playbackId }, lines) => {
    const file = `${MEDIA}streams/${playbackId}.m3u8`
    return { picture: file, sound: file, lines }
  }
  const linesOf = ({ segmentKey, startMs }) =>
    runtime.segments
      .find((segment) => segment.segmentKey === segmentKey)
      .captions.map(({ words }) => ofMs(words, startMs))
  for (const { media, segmentTimeline } of runtime.episodes)
    if (media) yield film(media, segmentTimeline.flatMap(linesOf))
  for (const segment of runtime.segments) {
    if (segment.media) yield film(segment.media, linesOf(segment))
    for (const said of [...segment.userTurns, ...segment.decisions.flatMap(({ choices }) => choices)]) {
      if (said.audioUrl)
        yield { sound: MEDIA + said.audioUrl, lines: [ofMs(said.words ?? said.captions[0].words)] }
    }
  }
}

function* ofClip({ video_id: id, subtitles_data: lines }) {
  const file = `${MEDIA}video-simulations/clips/${id}.mp4`
  yield { picture: file, sound: file, lines: lines.map(({ wordTimings }) => ofSeconds(wordTimings)) }
}

/** Each with its `story`, its files `picture` and `sound`, and its `lines` as lists of words with times. */
export function storedFilms(ids) {
  const all = Object.entries({
    video_simulations: ofSimulation,
    dramas: ofDrama,
    video_subtitles: ofClip,
  }).flatMap(([table, filmsOf]) =>
    rowsOf(table).map((row) => ({ story: row.video_id ?? row.id, row, filmsOf })),
  )
  const unknown = ids.find((id) => !all.some(({ story }) => story === id))
  if (unknown) throw new Error(`No story "${unknown}" has been made`)
  return all
    .filter(({ story }) => ids.length === 0 || ids.includes(story))
    .flatMap(({ story, row, filmsOf }) => [...filmsOf(row)].map((film) => ({ story, ...film })))
}
