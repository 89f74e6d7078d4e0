/** A drama: its runtime, and a stream for each episode or each segment. */
import { existsSync, readdirSync } from 'node:fs'
import { labelsOf, needSoundWays } from './branches.mjs'
import { cardsOf } from './cards.mjs'
import { hash, MEDIA, remove, writeRows } from './files.mjs'
import { createReel, storeFilm } from './film.mjs'
import { chunksIn, needMeanings, notesOf } from './glossary.mjs'
import { textsOf } from './read.mjs'
import { storeStill } from './stage.mjs'
import { MODEL_VOICE, PACE, store } from './voice.mjs'

const LEARNER = { ko: '나', en: 'You', ja: 'あなた', es: 'Tú', 'zh-TW': '你', de: 'Du', fr: 'Toi' }
const PROMPT = {
  ko: '뭐라고 할까요?',
  en: 'What do you say?',
  ja: '何と言いますか？',
  es: '¿Qué dices?',
  'zh-TW': '你要怎麼說？',
  de: 'Was sagst du?',
  fr: 'Que dis-tu\u202f?',
}

/** A segment begins at each label and after replies that part ways. It ends with `goto`, `end` or such replies. */
function segmentsOf(episode) {
  labelsOf(episode)
  const segments = []
  let open = null
  // Closes a segment that is still open with a goto, then gives the new label to those replies of
  // the previous segment that name none. Both must happen before the push, while `segments.at(-1)`
  // is still the previous one. A segment without a label is named by its place, such as `part-3`.
  const begin = (label = `part-${segments.length + 1}`) => {
    open?.steps.push({ type: 'goto', to: label })
    for (const reply of segments.at(-1)?.steps.at(-1).replies ?? []) reply.to ??= label
    open = { label, key: `${episode.id}-${label}`, steps: [] }
    segments.push(open)
  }
  for (const step of episode.steps) {
    if (step.type === 'label' || !open) begin(step.label)
    if (step.type === 'label') continue
    const parts = step.replies?.some(({ to }) => to)
    // Replies that part are copied, since `begin` may later write a `to` into them, which would
    // otherwise change the episode's own steps.
    open.steps.push(parts ? { ...step, replies: step.replies.map((reply) => ({ ...reply })) } : step)
    if (parts || step.type === 'goto' || step.type === 'end') open = null
  }
  if (open || segments.length === 0) throw new Error(`${episode.id}: its last branch needs an "end"`)
  const ways = segments.map(({ key, steps }) => {
    if (!steps.some(({ type }) => type === 'line')) throw new Error(`${key}: nobody speaks`)
    const last = steps.at(-1)
    if (last.type === 'end') return [-1]
    // The last step is now a goto or replies that part, so its targets are all the ways out. If an
    // episode's last replies part and one has no `to`, no later segment gave it a label, and it
    // fails here.
    return (last.replies ?? [last]).map(({ to }) => {
      const index = segments.findIndex(({ label }) => label === to)
      if (index < 0) throw new Error(`${episode.id}: there is no label "${to}"`)
      return index
    })
  })
  needSoundWays(ways, (index) => segments[index].key)
  return segments
}

export function planDrama(story, words) {
  const episodes = story.parts.map((episode) => {
    if (!episode.id.startsWith(`${story.id}-`)) throw new Error(`${episode.id} must begin with ${story.id}-`)
    // A "soon" episode gets neither segments nor cards, and its `next` is not checked. Its texts
    // still go to needMeanings below.
    if (episode.fields.soon) return { ...episode, segments: [], cards: [] }
    if (story.fields.soon) throw new Error(`${episode.id} must be "soon" like its drama`)
    for (const { next } of episode.steps) {
      if (next && !story.parts.some((other) => other !== episode && other.id === next))
        throw new Error(`${episode.id}: "${next}" is no other episode`)
    }
    return {
      ...episode,
      segments: segmentsOf(episode),
      cards: cardsOf(episode, words, { word: 5, sentence: 3 }),
    }
  })
  needMeanings(story.parts.flatMap(textsOf).flatMap(({ ko }) => chunksIn(ko, words)))
  return { ...story, episodes }
}

/**
 * Counts from 01 in the order of the cards. The captions and the table of learning items both take
 * their ids from here, so another order of cards changes them in both.
 */
const itemId = (episode, index) => `${episode.id}-${String(index + 1).padStart(2, '0')}`
/**
 * Words of the film lie on the reel's clock and need the segment's start taken off. A recording of
 * its own already counts from 0.
 */
const timed = (words, fromMs = 0) =>
  words.map(({ text, startMs, endMs }) => ({ text, startMs: startMs - fromMs, endMs: endMs - fromMs }))
/** Over the hair: the longest subtitle reaches up to the chin. */
const TEXT_TOP = 0.155

const overlay = (lineKey, { ko, ...translations }, startMs, endMs) => ({
  lineKey,
  sourceText: ko,
  translations,
  textOverlay: {
    startMs,
    durationMs: endMs - startMs,
    xRatio: 0.5,
    yRatio: TEXT_TOP,
    boxWidthRatio: 0.8,
    fontSizeRatio: 0.05,
    color: '#FFFFFF',
    fontFamily: 'system-ui',
  },
})

/**
 * Plays the steps onto `reel`, which may already hold earlier segments, and notes captions, turns
 * and choices in times from this segment's own start. Only `window` keeps to the reel's clock.
 */
async function filmSegment({ key, steps }, episode, { id, names }, words, reel) {
  const segment = { segmentKey: key, captions: [], userTurns: [], decisions: [], lines: [] }
  // Must build the same key as segmentsOf does, or the jump would name no segment.
  const jump = (label) => ({ type: 'jump_segment', targetSegmentKey: `${episode.id}-${label}` })
  const speaker = (name) => ({ speakerName: name.en, speakerNameI18n: name })
  const inText = ({ ko, meaning }) => ({ ko, ...meaning })
  const recorded = async (text, voice, pace) => {
    // The name comes from the spoken text, the voice and the pace, so a line that is said twice
    // shares one file, and its slow reading gets another.
    const path = `audio-files/dramas/${id}/${hash(text.spoken, voice, pace).slice(0, 12)}.mp3`
    return { path, ...(await store(path, text, voice, { pace })) }
  }
  const about = (text, { path, durationMs }) => {
    const stems = chunksIn(text.ko, words).map(({ stem }) => stem)
    const teaches = (card) => (card.text ? card.text.ko === text.ko : stems.includes(card.ko))
    return {
      romanization: text.roman,
      audioUrl: path,
      audioDurationMs: durationMs,
      learningItemIds: episode.cards.flatMap((card, index) => (teaches(card) ? itemId(episode, index) : [])),
      lineGuide: notesOf(text, words),
    }
  }

  // Unset until the first take, which after a cut starts 100 ms later than the clock stood. If
  // that start is 8100, a line at 9000 is told as 900.
  let fromMs
  /** A learner's line that reaches the segment's end ends the segment, so what follows it must last longer. */
  let leastMs = 0
  const now = () => reel.now() - fromMs
  // `fromMs` is tested first, as a new reel has no last take and the last take of a shared one
  // belongs to another segment. A take added here lasts 350 ms in silence, and the stop falls at
  // its end.
  const pause = async ({ view }) => {
    // The film stops on the place where the learner speaks.
    if (fromMs === undefined || view.place !== reel.takes.at(-1).view.place) {
      const { startMs } = await reel.add({ view }, { tailMs: 0 })
      fromMs ??= startMs
    }
    return now()
  }

  for (const [index, step] of steps.entries()) {
    const lineKey = `${key}-${index + 1}`
    const isLast = index === steps.length - 1
    if (isLast && now() < leastMs) reel.wait(leastMs - now())
    if (step.type === 'line') {
      // A segment ends with a goto, an `end` or replies, never with a line, so there is a next
      // step to read.
      const asks = ['you', 'replies'].includes(steps[index + 1].type)
      const take = await reel.add(step, { tailMs: asks ? 550 : 950 })
      fromMs ??= take.startMs
      // The subtitle goes 150 ms before the take ends, which leaves a gap before the next line.
      const [startMs, endMs] = [take.startMs - fromMs, take.endMs - fromMs - 150]
      const details = about(step.text, await recorded(step.text, step.who))
      segment.captions.push({
        lineKey,
        startMs,
        endMs,
        speakerRole: 'ai',
        ...speaker(step.called ?? names.get(step.who)),
        text: inText(step.text),
        words: timed(take.words, fromMs),
        ...details,
        isMajorLearningLine: details.learningItemIds.length > 0,
      })
      if (step.caption) segment.lines.push(overlay(`${lineKey}-caption`, step.caption, startMs, endMs))
    } else if (step.type === 'you') {
      const model = await recorded(step.text, MODEL_VOICE)
      const pauseMs = await pause(step)
      // Comes after `pauseMs` is read, so that the stop is not moved by the extra picture.
      reel.wait(400)
      // Matters only when other steps lie between this turn and the last step. A stop at 4000 ms
      // with a model of 1800 gives 5900, so a last step reached at 5200 waits 700 more.
      if (index < steps.length - 2) leastMs = pauseMs + model.durationMs + 100
      segment.userTurns.push({
        lineKey,
        pauseMs,
        ...speaker(LEARNER),
        text: inText(step.text),
        captions: [{ endMs: model.durationMs, words: timed(model.words) }],
        ...about(step.text, model),
      })
    } else if (step.type === 'replies') {
      const choices = []
      // `abc` has letters for three replies. Either all replies of a step have a `to` by now or
      // none has, as segmentsOf filled the gaps, so `resume` is left for replies that do not part.
      for (const [place, { text, to }] of step.replies.entries()) {
        const model = await recorded(text, MODEL_VOICE)
        choices.push({
          choiceKey: `${lineKey}-${'abc'[place]}`,
          label: inText(text),
          words: timed(model.words),
          ...about(text, model),
          slowAudioUrl: (await recorded(text, MODEL_VOICE, PACE.slow)).path,
          route: to ? jump(to) : { type: 'resume' },
        })
      }
      segment.decisions.push({ decisionKey: lineKey, timeMs: await pause(step), prompt: PROMPT, choices })
      if (!isLast) reel.wait(400)
    } else {
      // A goto and an `end` both become a decision with a single choice and no prompt, at the
      // segment's last moment. The first jumps, the second leads to the next episode or completes
      // the drama.
      const terminalRoute = step.next
        ? { status: 'next_episode_id', nextEpisodeId: step.next }
        : { status: 'complete' }
      const choice = step.to
        ? { choiceKey: 'no_choice', label: {}, route: jump(step.to) }
        : { choiceKey: '__episode_terminal_route__', label: {}, route: { type: 'ending', terminalRoute } }
      segment.decisions.push({ decisionKey: lineKey, timeMs: now(), prompt: {}, choices: [choice] })
    }
  }
  // Read before the cut, so that the overrun lies outside the window.
  const window = { segmentKey: key, startMs: fromMs, endMs: reel.now() }
  reel.cut()
  return { segment, window }
}

async function filmEpisode(episode, plan, words) {
  const { films, policy } = plan.fields
  const stream = async (reel, playbackId) => {
    await storeFilm(reel, { stream: `streams/${playbackId}.m3u8` })
    return { playbackId, playbackPolicy: policy }
  }
  const whole = createReel()
  const segments = []
  const segmentTimeline = []
  for (const planned of episode.segments) {
    // On a shared reel the windows follow one another on one clock. A reel of its own starts at 0,
    // so there `window.endMs` is also the segment's length.
    const reel = films === 'episode' ? whole : createReel()
    const { segment, window } = await filmSegment(planned, episode, plan, words, reel)
    if (films === 'segment')
      segment.media = { ...(await stream(reel, planned.key)), durationMs: window.endMs }
    segments.push(segment)
    segmentTimeline.push(window)
  }
  if (films === 'segment') return { segments }
  return { segments, mediaMode: 'episode_asset', media: await stream(whole, episode.id), segmentTimeline }
}

const availability = ({ soon }) => (soon ? 'coming_soon' : 'published')

export async function makeDrama(plan, words) {
  const { id, fields } = plan
  const folder = `video-simulations/dramas/${id}`
  const streams = existsSync(`${MEDIA}streams`) ? readdirSync(`${MEDIA}streams`) : []
  // The streams of all dramas lie in one folder, so it cannot be removed whole. The `-` or `.`
  // after the id keeps `x-1` from matching `x-10.m3u8`.
  const isOwn = (file) => plan.episodes.some((episode) => new RegExp(`^${episode.id}[-.]`).test(file))
  for (const file of streams.filter(isOwn)) remove(`${MEDIA}streams/${file}`)
  for (const path of [folder, `audio-files/dramas/${id}`]) remove(MEDIA + path)

  const poster = await storeStill(`${folder}/poster.jpg`, fields.poster, { lower: 90 })
  const told = { episodes: [], segments: [] }
  const rows = []
  for (const [index, episode] of plan.episodes.entries()) {
    const { title, description, soon } = episode.fields
    const faces = episode.steps.filter(({ type, view }) => type === 'line' && !view.show)
    // A "soon" episode films nothing and borrows the drama's poster for both of its pictures.
    const still = (name, line) => (soon ? poster : storeStill(`${folder}/${episode.id}-${name}.jpg`, line))
    const [intro, outro] = [await still('intro', faces[0]), await still('outro', faces.at(-1))]
    const { segments, ...media } = soon ? { segments: [] } : await filmEpisode(episode, plan, words)
    // One list runs across all episodes in their order, and its first segment is where the runtime
    // starts.
    told.segments.push(...segments)
    told.episodes.push({
      episodeId: episode.id,
      title: title.en,
      titleI18n: title,
      availabilityStatus: availability(episode.fields),
      rootSegmentKey: segments[0]?.segmentKey ?? '',
      segmentKeys: segments.map(({ segmentKey }) => segmentKey),
      introThumbnailUrl: intro,
      outroThumbnailUrl: outro,
      ...media,
    })
    rows.push({
      id: episode.id,
      drama_id: id,
      title: title.en,
      title_i18n: title,
      description: description.en,
      description_i18n: description,
      display_order: index + 1,
      availability_status: availability(episode.fields),
      requires_previous_completion: index > 0,
      thumbnail_url: intro,
      intro_thumbnail_url: intro,
      outro_thumbnail_url: outro,
    })
  }

  writeRows('drama_episodes', id, rows)
  writeRows(
    'drama_episode_learning_items',
    id,
    plan.episodes.flatMap((episode) =>
      episode.cards.map(({ key }, index) => ({
        id: itemId(episode, index),
        episode_id: episode.id,
        learning_item_id: itemId(episode, index),
        word_media_key: key,
      })),
    ),
  )
  // `publishedVersionId` is a hash of `told`, so it changes with the data of any episode or
  // segment, and can be taken only after the loop has filled both lists.
  writeRows('dramas', id, {
    id,
    title: fields.title.en,
    title_i18n: fields.title,
    description: fields.description.en,
    description_i18n: fields.description,
    poster_url: poster,
    availability_status: availability(fields),
    is_story_visible: !fields.soon,
    story_category_id: fields.category,
    story_level: fields.level,
    display_order: fields.order,
    runtime: {
      schemaVersion: 2,
      dramaId: id,
      publishedVersionId: hash(told).slice(0, 12),
      title: fields.title.en,
      titleI18n: fields.title,
      availabilityStatus: availability(fields),
      startSegmentKey: told.segments[0]?.segmentKey ?? '',
      sourceLocale: 'ko',
      defaultLocale: 'en',
      posterUrl: poster,
      ...told,
    },
  })
}
