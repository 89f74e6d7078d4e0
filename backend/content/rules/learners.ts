import type { Row } from '../../database'
import type { Rule } from '../checkContent'
import { groupBy, lackingLanguages, mediaPath, record, records, text } from './values'

/** What a learner meets first, and what comes beside the lessons: characters, home path, chats, calls, clips. */

const firstCharacters: Rule = ({ has, rows, report }) => {
  if (!has('characters')) return
  ;['do_min', 'min_ji'].forEach((key, index) => {
    const character = rows('characters').find((row) => row.key === key)
    const open =
      character &&
      character.is_active !== false &&
      character.is_onboarding_visible !== false &&
      (character.unlock_policy
        ? record(character.unlock_policy).type === 'none'
        : !character.unlock_streak_days) &&
      character.display_order === index + 1
    if (!open) {
      report('characters', character ?? key, `must be active, open to everybody and at place ${index + 1}`)
    }
  })
}

const levels = ['absolute_beginner', 'beginner', 'elementary', 'intermediate']

const homePath: Rule = ({ has, rows, report }) => {
  if (!has('home_learning_paths')) return
  const published = rows('home_learning_paths').filter(
    (path) => path.path_key === 'real-korean-basics' && path.status === 'published',
  )
  if (published.length !== 1) {
    report('home_learning_paths', 'real-korean-basics', 'there must be exactly one published path')
    return
  }
  if (!has('home_learning_path_units', 'home_learning_path_nodes', 'home_learning_path_level_windows')) return
  const unitOrder = new Map(
    rows('home_learning_path_units').map((unit) => [unit.id, Number(unit.sort_order)]),
  )
  const orders: number[] = []
  for (const node of rows('home_learning_path_nodes')) {
    const order = unitOrder.get(node.unit_id)
    if (order === undefined) report('home_learning_path_nodes', node, 'has no unit')
    else if (node.is_published !== false) orders.push(order)
    if (node.kind !== 'voca' && !(node.story_drama_id && node.story_episode_id)) {
      report('home_learning_path_nodes', node, 'needs a drama and an episode')
    }
    if (node.kind === 'voca' && !Number.isInteger(node.set_number)) {
      report('home_learning_path_nodes', node, 'needs a "set_number", under which learners finish it')
    }
  }
  for (const level of levels) {
    const window = rows('home_learning_path_level_windows').find((row) => row.korean_level === level)
    const first = Number(window?.start_unit_order ?? Number.NEGATIVE_INFINITY)
    const last = Number(window?.end_unit_order ?? Number.POSITIVE_INFINITY)
    if (!window || !orders.some((order) => order >= first && order <= last)) {
      report('home_learning_path_level_windows', level, 'needs a window that contains nodes')
    }
  }
}

const pathEpisodes: Rule = ({ has, rows, report }) => {
  if (!has('drama_episodes', 'dramas')) return
  const published = (table: string) =>
    new Set(
      rows(table)
        .filter((row) => row.availability_status === 'published')
        .map((row) => row.id),
    )
  const [dramas, episodes] = [published('dramas'), published('drama_episodes')]
  for (const node of rows('home_learning_path_nodes')) {
    if (node.kind === 'voca' || !node.story_episode_id) continue
    if (!dramas.has(node.story_drama_id) || !episodes.has(node.story_episode_id)) {
      report('home_learning_path_nodes', node, 'names a drama or an episode that is not published')
    }
  }
}

const pathWords: Rule = ({ has, rows, report }) => {
  if (!has('home_learning_path_voca_items', 'word_media')) return
  const words = new Map(rows('word_media').map((word) => [word.storage_key, text(word.word_kor)]))
  const items = groupBy(rows('home_learning_path_voca_items'), (item) => text(item.node_id))
  for (const node of rows('home_learning_path_nodes')) {
    if (node.kind === 'voca' && !items.has(text(node.id))) {
      report('home_learning_path_nodes', node, 'has no words in home_learning_path_voca_items')
    }
  }
  for (const item of rows('home_learning_path_voca_items')) {
    if (!/^[가-힣 ]+\??$/.test(words.get(item.word_media_key as string) ?? '')) {
      report(
        'home_learning_path_voca_items',
        item,
        'its word may hold Hangul syllables, blanks and a question mark only',
      )
    }
  }
}

const openChats: Rule = ({ has, rows, report }) => {
  if (!has('scene_chat_entrypoint_cards', 'scene_chat_bundles')) return
  const bundles = new Map(rows('scene_chat_bundles').map((bundle) => [bundle.id, record(bundle.document)]))
  const episodes = new Set(rows('drama_episodes').map((episode) => episode.id))
  for (const card of rows('scene_chat_entrypoint_cards')) {
    const scenes = records(bundles.get(card.bundle_id)?.scenes)
    if (!scenes.some((scene) => scene.sceneId === card.initial_scene_id)) {
      report('scene_chat_entrypoint_cards', card, 'its first scene is not in its bundle')
    }
    if (card.availability_type === 'episode_completed' && !card.drama_episode_id) {
      report('scene_chat_entrypoint_cards', card, 'needs the episode that opens it')
    }
    if (card.drama_episode_id && has('drama_episodes') && !episodes.has(card.drama_episode_id)) {
      report('scene_chat_entrypoint_cards', card, `"${card.drama_episode_id}", which opens it, is no episode`)
    }
  }
  for (const bundle of rows('scene_chat_bundles')) {
    const scenes = records(record(bundle.document).scenes)
    const ids = new Set(scenes.map((scene) => scene.sceneId))
    for (const scene of scenes) {
      const fault = sceneFault(scene, ids)
      if (fault) report('scene_chat_bundles', bundle, `scene ${scene.sceneId} ${fault}`)
    }
  }
}

function sceneFault(scene: Row, ids: Set<unknown>): string | null {
  for (const list of ['openingMessages', 'replies', 'fallbackMessages', 'suggestions']) {
    if (!Array.isArray(scene[list])) return `needs the list "${list}"`
  }
  if (records(scene.openingMessages).length === 0) return 'says nothing when it opens'
  if (
    records(scene.replies).some((reply) => !Array.isArray(reply.keywords) || !Array.isArray(reply.messages))
  ) {
    return 'has a reply without keywords or messages'
  }
  if (!Number.isInteger(scene.turnsToNext) || Number(scene.turnsToNext) < 1)
    return 'needs "turnsToNext" above 0'
  const missing = [scene, ...records(scene.replies)].find(
    (way) => way.nextSceneId && !ids.has(way.nextSceneId),
  )
  return missing ? `leads to the missing scene ${missing.nextSceneId}` : null
}

const callFiles: Rule = ({ rows, report, needFile }) => {
  const orders = groupBy(
    rows('call_scripts'),
    (script) => `${script.character_id ?? ''} ${script.script_order}`,
  )
  for (const scripts of orders.values()) {
    if (scripts.length > 1) report('call_scripts', scripts[1]!, `has the place of ${scripts[0]!.id}`)
  }
  for (const script of rows('call_scripts')) {
    const file = mediaPath(script.storage_path, text(script.storage_bucket))
    if (file) needFile('call_scripts', script, file)
  }
}

const topics = ['kdrama', 'daily_life', 'topik', 'travel']

const readableClips: Rule = ({ rows, report }) => {
  for (const clips of groupBy(rows('video_subtitles'), (clip) => String(clip.created_at)).values()) {
    if (clips.length > 1 || !clips[0]!.created_at) {
      report('video_subtitles', clips.at(-1)!, 'needs a "created_at" of its own')
    }
  }
  for (const clip of rows('video_subtitles')) {
    const lines = records(clip.subtitles_data)
    const ids = new Set(lines.map((line) => line.id))
    if (lines.length === 0 || ids.size < lines.length) {
      report('video_subtitles', clip, 'needs lines with ids of their own')
    }
    if (
      lines.some((line, index) => index > 0 && Number(line.startTime) < Number(lines[index - 1]!.startTime))
    ) {
      report('video_subtitles', clip, 'its lines are not in the order of time')
    }
    const topic = record(clip.practice_scenarios).category_id
    if (topic !== undefined && !topics.includes(text(topic))) {
      report('video_subtitles', clip, `has the unknown topic "${topic}"`)
    }
  }
}

/** A clip whose words bring their meanings is translated from its row alone, so nothing may be missing. */
const translatedClips: Rule = ({ rows, report }) => {
  for (const clip of rows('video_subtitles')) {
    const lines = records(clip.subtitles_data)
    const words = lines.flatMap((line) => records(line.wordTimings))
    if (!words.some((word) => word.meaning)) continue
    for (const [korean, map] of [
      ...lines.map((line) => [line.text, line]),
      ...words.map((word) => [word.word, word.meaning]),
    ]) {
      const lacking = lackingLanguages(map)
      if (lacking.length > 0)
        report('video_subtitles', clip, `"${korean}" has no meaning in ${lacking.join(', ')}`)
    }
  }
}

export const learnerRules = [
  firstCharacters,
  homePath,
  pathEpisodes,
  pathWords,
  openChats,
  callFiles,
  readableClips,
  translatedClips,
]
