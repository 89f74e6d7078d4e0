/** A course, or a simulation that stands alone: one film of the conversation, one of what is taught before it. */
import { labelsOf, needSoundWays } from './branches.mjs'
import { cardsOf } from './cards.mjs'
import { MEDIA, remove, writeRows } from './files.mjs'
import { createReel, storeFilm } from './film.mjs'
import { CATEGORIES, textsOf } from './read.mjs'
import { storeStill } from './stage.mjs'
import { cutTeachingClips } from './teachingClips.mjs'
import { columns, plain } from './texts.mjs'
import { inSeconds, MODEL_VOICE, store } from './voice.mjs'

/**
 * Only the first slash is replaced, so a path has at most two levels: `daily/food` gives
 * `course-daily-food`. The rows of a course build their category ids here too.
 */
const categoryId = (path) => `course-${path.replace('/', '-')}`

export function storeCategories() {
  // The order number is the place in the whole list, so both tables share one count and may show
  // gaps. The parent's id, set only for a path with a slash, decides below which table takes the
  // row.
  const rows = CATEGORIES.map(([path, emoji, name], index) => ({
    id: categoryId(path),
    ...(path.includes('/') && { category_id: categoryId(path.split('/')[0]) }),
    ...columns('name', name),
    emoji,
    display_order: index + 1,
  }))
  writeRows(
    'course_categories',
    'stories',
    rows.filter((row) => !row.category_id).map((row) => ({ ...row, is_legacy: false })),
  )
  writeRows(
    'course_subcategories',
    'stories',
    rows.filter((row) => row.category_id),
  )
}

/**
 * The segments of a scene, numbered from `first`. A segment is a line with the replies to it, or, when the
 * learner speaks first, replies with the line that answers them. `null` leads out of the scene.
 */
function segmentsOf(scene, first) {
  const { steps } = scene
  const indexOf = labelsOf(scene)
  const segments = []
  for (let at = 0; at < steps.length; at++) {
    const [step, after] = steps.slice(at)
    if (step.type === 'line') {
      const replies = after?.type === 'replies' ? after.replies : []
      segments.push({ at, line: step, replies, after: at + (replies.length > 0 ? 2 : 1) })
    } else if (step.type === 'replies') {
      // Replies get here only when no line stands directly before them, as a line takes its
      // replies along. The answer must then follow at once, without a label or goto between.
      if (after?.type !== 'line') throw new Error(`${scene.id}: nobody answers "${step.replies[0].text.ko}"`)
      segments.push({ at, line: after, replies: step.replies, opening: step, after: at + 2 })
    } else continue
    // `after` is the first step that the segment did not use, and the loop itself adds one. For a
    // line at 0 with replies at 1, `after` is 2, `at` becomes 1 and the next round starts at 2.
    at = segments.at(-1).after - 1
  }
  // Turns the index of a step into the number of the segment that starts there, passing through
  // labels and gotos. It can run only once the loop is done, since a jump may lead to a later
  // segment. Past the last step it gives `null`, just as for `next`.
  const follow = (at, jumps = 0) => {
    if (jumps > steps.length) throw new Error(`${scene.id}: its arrows go round in a circle`)
    const step = steps[at]
    if (!step || step.to === 'next') return null
    if (step.type === 'goto') return follow(indexOf(step.to), jumps + 1)
    if (step.type === 'label') return follow(at + 1, jumps + 1)
    return first + segments.findIndex((segment) => segment.at === at)
  }
  return segments.map(({ line, opening, replies, after }) => {
    const led = replies.map(({ text, to }) => ({
      text,
      next: to === 'next' ? null : follow(to ? indexOf(to) : after),
    }))
    // With replies, the segment's own `next` repeats that of the first reply, even where the
    // replies part.
    return { line, opening, replies: led, next: led.length > 0 ? led[0].next : follow(after) }
  })
}

export function planCourse(story, words) {
  const [least, most] = story.kind === 'course' ? [2, 9] : [1, 1]
  if (story.parts.length < least || story.parts.length > most)
    throw new Error('a course has several scenes, a simulation one')
  const segments = []
  const scenes = story.parts.map((scene, index) => {
    const start = segments.length
    const own = segmentsOf(scene, start)
    if (!own.some(({ replies }) => replies.length > 0))
      throw new Error(`${scene.id}: the learner says nothing`)
    const { clips } = scene.fields
    // Counts different Korean lines, as filmTeaching films each once however often it is said.
    // Clips of [2, 3] need exactly five.
    const taught = taughtIn(scene).length
    if (clips && clips.reduce((sum, count) => sum + count, 0) !== taught)
      throw new Error(`${scene.id}: its clips must hold the ${taught} lines that it teaches`)
    // -1 ends the course. Any other scene goes on at the number that the next scene's first
    // segment will get: with start 4 and three segments, that is 7.
    const onward = index === story.parts.length - 1 ? -1 : start + own.length
    // `??` and not `||`, because 0 is a real segment number and must stay.
    const link = (one) => ({ ...one, next: one.next ?? onward })
    // The push comes before the return below, where `end` reads the new length. The text objects
    // inside are carried over and not copied, because sourceOf compares them by identity.
    segments.push(...own.map((segment) => ({ ...link(segment), replies: segment.replies.map(link) })))
    return {
      ...scene,
      start,
      end: segments.length - 1,
      cards: cardsOf(scene, words, { word: 1, sentence: 1 }),
    }
  })
  needSoundWays(
    segments.map(({ next, replies }) => [next, ...replies.map((reply) => reply.next)]),
    (index) => `"${segments[index].line.text.ko}"`,
  )
  return { ...story, scenes, segments }
}

const said = ({ ko, roman, meaning }) => ({ sentence: ko, roman, ...meaning })
/** The cast is called the same everywhere. */
const speakerOf = ({ ko, ...name }) =>
  new Set(Object.values(name)).size > 1 ? columns('speakerName', name) : { speakerName: name.en }

async function filmConversation({ segments, scenes, names }, folder) {
  const reel = createReel()
  const stored = []
  for (const [index, { line, opening, replies, next }] of segments.entries()) {
    // The picture stands on this while the learner chooses.
    const waiting = opening && (await reel.add({ view: { ...line.view, show: undefined } }, { tailMs: 0 }))
    // A line that waits for a reply rests only 300 ms after its sound. `endMs` is told before any
    // cut, so the overrun stays outside the segment's times.
    const { startMs, endMs, words } = await reel.add(line, {
      leadMs: opening ? 550 : 350,
      tailMs: replies.length > 0 && !opening ? 300 : 850,
    })
    // The film runs on without a cut only from a segment without replies to the very next one in
    // the same scene. Everywhere else the player has to stop or jump.
    if (replies.length > 0 || next !== index + 1 || scenes.some(({ end }) => end === index)) reel.cut()
    const nextOptions = []
    for (const [place, reply] of replies.entries()) {
      const file = `${folder}/${String(index).padStart(2, '0')}${place + 1}.mp3`
      const sample = await store(file, reply.text, MODEL_VOICE)
      nextOptions.push({ ...said(reply.text), words: inSeconds(sample.words), nextSegmentId: reply.next })
    }
    // An opening starts with the waiting picture, and its `speakTime` lies 500 ms before the first
    // word. If the wait begins at 650 ms, the line's take begins at 1000 and a word at offset 0
    // sounds at 1550: `startTime` is 0.65 and `speakTime` 1.05.
    stored.push({
      speaker: opening ? 'user' : 'ai',
      ...speakerOf(line.called ?? names.get(line.who)),
      startTime: (waiting?.startMs ?? startMs) / 1000,
      speakTime: (opening ? words[0].startMs - 500 : words.at(-1).endMs) / 1000,
      endTime: endMs / 1000,
      ...said(line.text),
      words: inSeconds(words),
      nextOptions,
      nextSegmentId: next,
    })
  }
  // Lengthens the last take, so it must come before storeFilm reads the takes and before `now`
  // gives the duration.
  reel.wait(400)
  const version = await storeFilm(reel, { picture: `${folder}/main.mp4`, sound: `${folder}/main_audio.m4a` })
  return { stored, version, seconds: reel.now() / 1000 }
}

/** Each once, however often it is said. */
const taughtIn = (scene) => [
  ...new Map(textsOf(scene).flatMap((text) => (text.isTaught ? [[text.ko, text]] : []))).values(),
]

/** The course's character says each taught line, slowly, where its scene begins. */
async function filmTeaching({ id, scenes, segments, fields }, folder) {
  const reel = createReel()
  const groups = []
  for (const scene of scenes) {
    const view = { place: segments[scene.start].line.view.place, cast: [fields.character] }
    const stored = []
    for (const text of taughtIn(scene)) {
      const line = { view, who: fields.character, gesture: stored.length % 2 ? undefined : 'point', text }
      const { startMs, endMs, words } = await reel.add(line, { leadMs: 450, tailMs: 700, pace: 0.82 })
      reel.cut()
      stored.push({
        kind: 'teaching',
        startTime: startMs / 1000,
        speakTime: (words.at(-1).endMs + 100) / 1000,
        endTime: endMs / 1000,
        ...said(text),
        words: inSeconds(words),
        teachingGroupStart: scene.start,
        teachingGroupEnd: scene.end,
      })
    }
    // A scene that teaches nothing still gets a group, with no segments. Without it the groups
    // would no longer match the scenes by their place below.
    groups.push({
      groupStart: scene.start,
      groupEnd: scene.end,
      videoFilename: 'teaching.mp4',
      audioFilename: 'teaching_audio.m4a',
      segments: stored,
      sourceClips: [],
    })
  }
  reel.wait(400)
  const files = { picture: `${folder}/teaching.mp4`, sound: `${folder}/teaching_audio.m4a` }
  const version = await storeFilm(reel, files)
  const withClips = groups.map((group, place) => {
    const scene = scenes[place]
    return scene.fields.clips ? cutTeachingClips(id, scene.id, scene.fields.clips, group) : group
  })
  return { groups: withClips, version }
}

/** Where a card is heard or said in its scene. */
function sourceOf({ ko, text }, { start, end }, segments) {
  // A sentence card matches only the very text object that it carries, so a copy with equal words
  // would not be found. A word card matches wherever its Korean is part of the plain line.
  const holds = (other) => (text ? other === text : plain(other.ko).includes(ko))
  // The earliest segment wins, and within it a reply comes before the line. Adding one to
  // `findIndex` makes 0 stand for the line and 2 for the second reply.
  for (let index = start; index <= end; index++) {
    const option = segments[index].replies.findIndex((reply) => holds(reply.text)) + 1
    if (option > 0 || holds(segments[index].line.text))
      return { source_segment_index: index, source_option_index: option }
  }
  return { source_segment_index: null, source_option_index: null }
}

/** The app lists courses by difficulty, and each stands in one list: a second one needs a copy, in a place of its own. */
export async function makeCourse(plan) {
  // The first difficulty keeps the course's id. Each further one adds its name to the id and moves
  // 10 places on, so order 3 gives 3 and then 13. For storeCourse, `difficulty` is then one name
  // and no longer a list.
  const { difficulty, order } = plan.fields
  for (const [index, name] of difficulty.entries()) {
    const id = index === 0 ? plan.id : `${plan.id}-${name}`
    await storeCourse({
      ...plan,
      id,
      fields: { ...plan.fields, difficulty: name, order: order + 10 * index },
    })
  }
}

async function storeCourse(plan) {
  const { id, fields, scenes, segments } = plan
  const folder = `video-simulations/${id}`
  // Clears the files of an earlier run, since a reply or scene that is gone would leave its file
  // behind. The filming writes into the same folder, so this must stay ahead of it.
  remove(MEDIA + folder)
  const conversation = await filmConversation(plan, folder)
  const teaching = await filmTeaching(plan, folder)
  const opening = { place: segments[0].line.view.place, cast: [fields.character] }
  const cover = { view: opening, who: fields.character, mood: 'glad', gesture: 'wave' }
  const thumbnail = await storeStill(`${folder}/thumbnail.jpg`, cover)
  const isCourse = plan.kind === 'course'
  const category = categoryId(fields.category.split('/')[0])
  const shared = { difficulty: fields.difficulty, display_order: fields.order, is_new: fields.new ?? false }

  writeRows('video_simulations', id, {
    id,
    title: fields.title.en,
    description: fields.description.en,
    ...columns('goal', fields.goal),
    ...columns('ai_role', fields.role),
    ...columns('user_role', fields.learner),
    duration: conversation.seconds,
    is_active: true,
    category_id: category,
    subcategory_id: categoryId(fields.category),
    ...shared,
    data: {
      // Another film makes another row, and so another address for every file.
      version: `${conversation.version}-${teaching.version}`,
      characterName: plan.names.get(fields.character).en,
      segments: conversation.stored,
      teachingGroupAssets: teaching.groups,
    },
  })
  writeRows('courses', id, {
    id,
    ...columns('title', fields.title),
    ...columns('subtitle', fields.goal),
    ...columns('description', fields.description),
    emoji: fields.emoji,
    thumbnail_url: thumbnail,
    character_id: fields.shared ? null : `character-${fields.character.replace('_', '-')}`,
    category_id: category,
    course_type: isCourse ? 'course' : 'simulation',
    surface_type: isCourse ? 'course' : 'standalone',
    talking_style: fields.style,
    ...shared,
  })
  writeRows('episode_conversations', id, { id: `${id}-conversation`, episode_id: id, simulation_id: id })

  // The keys are the names of the tables. Rows are gathered over all scenes first, as writeRows
  // replaces the whole file of this course.
  const rows = { scenes: [], scene_phases: [], course_item_vocabulary: [] }
  for (const [index, scene] of scenes.entries()) {
    const sceneId = `${id}-${scene.id}`
    const lines = segments.slice(scene.start, scene.end + 1).map(({ line }) => line)
    // Lines with a `show` view are passed over for the stills. The first and the last of the
    // others become intro and outro, and a single one serves as both.
    const faces = lines.filter(({ view }) => !view.show)
    rows.scenes.push({
      id: sceneId,
      episode_id: id,
      display_order: index + 1,
      ...columns('title', scene.fields.title),
      intro_image_url: await storeStill(`${folder}/${scene.id}-intro.jpg`, faces[0]),
      ...columns('intro_text', scene.fields.intro),
      outro_image_url: await storeStill(`${folder}/${scene.id}-outro.jpg`, faces.at(-1)),
      ...columns('outro_text', scene.fields.outro),
    })
    // Both phases cover the same segments, teaching first. The range must equal the start and end
    // of the scene's group in filmTeaching.
    rows.scene_phases.push(
      ...[
        ['teaching', 'simulation_card'],
        ['conversation', 'simulation'],
      ].map(([phase, type], place) => ({
        id: `${sceneId}-${phase}`,
        scene_id: sceneId,
        phase_type: phase,
        display_order: place + 1,
        source_content_type: type,
        source_content_id: id,
        segment_start: scene.start,
        segment_end: scene.end,
      })),
    )
    rows.course_item_vocabulary.push(
      ...scene.cards.map((card, place) => ({
        scene_id: sceneId,
        word_media_key: card.key,
        role: 'target',
        display_order: place + 1,
        ...sourceOf(card, scene, segments),
      })),
    )
  }
  for (const [table, own] of Object.entries(rows)) writeRows(table, id, own)
}
