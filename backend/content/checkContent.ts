import { existsSync, readFileSync, statSync } from 'node:fs'
import path from 'node:path'
import type { Row } from '../database'
import { contentCheck, mediaFolder } from '../settings'
import type { Content } from './readContent'
import { courseRules } from './rules/courses'
import { dramaRules } from './rules/dramas'
import { generalRules } from './rules/general'
import { learnerRules } from './rules/learners'
import { wordRules } from './rules/words'

/**
 * The app trusts its content: one broken row leaves a screen empty or a lesson that cannot be opened. Each rule
 * names the row and what is wrong with it. A rule about two tables waits until both have a file.
 */
export type Check = {
  rows(table: string): Row[]
  has(...tables: string[]): boolean
  /** Reports a row, named by its key. */
  report(table: string, row: Row | string, reason: string): void
  /** Reports a file that a row needs and that is missing or, for sound, too short to be real. */
  needFile(table: string, row: Row | string, file: string): void
  /** The text of a file; empty when it is missing. */
  readFile(file: string): string
}
export type Rule = (check: Check) => void

const rules: Rule[] = [...generalRules, ...courseRules, ...wordRules, ...dramaRules, ...learnerRules]

const sound = /\.(mp3|m4a|wav)$/
const shown = 30

const keyColumns = [
  'id',
  'storage_key',
  'path_id',
  'node_id',
  'scene_id',
  'event_id',
  'korean_level',
  'word_media_key',
]

/** A row is named by its key, of one column or of several. */
export function nameOf(row: Row): string {
  const [first, ...others] = keyColumns.filter((column) => row[column] !== undefined)
  if (!first) return JSON.stringify(row).slice(0, 60)
  const single = first === 'id' || first === 'storage_key'
  return (single ? [first] : [first, ...others]).map((column) => String(row[column])).join(' / ')
}

export function findFaults(content: Content, media = mediaFolder): string[] {
  const faults = new Set<string>()
  const check: Check = {
    rows: (table) => content.tables.get(table) ?? [],
    has: (...tables) => tables.every((table) => content.tables.has(table)),
    report(table, row, reason) {
      faults.add(`${table}, ${typeof row === 'string' ? row : nameOf(row)}: ${reason}`)
    },
    needFile(table, row, file) {
      const size = statSync(path.join(media, file), { throwIfNoEntry: false })?.size ?? null
      if (size === null) check.report(table, row, `the file media/${file} is missing`)
      else if (sound.test(file) && size < 1024) check.report(table, row, `media/${file} holds no sound`)
    },
    readFile: (file) =>
      existsSync(path.join(media, file)) ? readFileSync(path.join(media, file), 'utf8') : '',
  }
  for (const rule of rules) rule(check)
  return [...faults]
}

export function checkContent(content: Content): void {
  const faults = findFaults(content)
  if (faults.length === 0) return
  const more = faults.length > shown ? `\n  … and ${faults.length - shown} more` : ''
  const text = `The content in supabase/seed breaks its rules:\n  ${faults.slice(0, shown).join('\n  ')}${more}`
  if (contentCheck === 'refuse') {
    throw new Error(`${text}\nMend the files, or start all the same with CONTENT_CHECK=warn.`)
  }
  console.warn(text)
}
