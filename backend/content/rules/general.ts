import type { Rule } from '../checkContent'
import { languages, mediaPath, record, text, wordFolder } from './values'

const pictures: Record<string, string[]> = {
  characters: ['image_url'],
  courses: ['thumbnail_url'],
  scenes: ['intro_image_url', 'outro_image_url'],
  dramas: ['poster_url'],
  drama_episodes: ['thumbnail_url', 'intro_thumbnail_url', 'outro_thumbnail_url'],
  scene_chat_entrypoint_cards: ['image_url'],
}

const tablesWithTexts = [
  ...Object.keys(pictures),
  'course_categories',
  'course_subcategories',
  'tags',
  'video_simulations',
  'word_media',
]

const completeLanguages: Rule = ({ rows, report }) => {
  for (const table of tablesWithTexts) {
    for (const row of rows(table)) {
      for (const [column, value] of Object.entries(row)) {
        if (!column.endsWith('_i18n') || value === null || Object.keys(record(value)).length === 0) continue
        const missing = languages.filter((language) => text(record(value)[language]) === '')
        if (missing.length > 0) report(table, row, `"${column}" has no text for ${missing.join(', ')}`)
      }
    }
  }
}

const existingPictures: Rule = ({ rows, needFile }) => {
  for (const [table, columns] of Object.entries(pictures)) {
    for (const row of rows(table)) {
      for (const column of columns) {
        const file = mediaPath(row[column])
        if (file) needFile(table, row, file)
      }
    }
  }
}

const existingWordFiles: Rule = ({ rows, needFile }) => {
  for (const word of rows('word_media')) {
    if (word.has_audio) needFile('word_media', word, `${wordFolder(word)}/audio.mp3`)
    if (word.has_image) needFile('word_media', word, `${wordFolder(word)}/image.png`)
  }
}

const oneSettingsRow: Rule = ({ has, rows, report }) => {
  if (has('app_settings') && rows('app_settings').length !== 1) {
    report('app_settings', 'all rows', 'there must be exactly one row')
  }
}

export const generalRules = [completeLanguages, existingPictures, existingWordFiles, oneSettingsRow]
