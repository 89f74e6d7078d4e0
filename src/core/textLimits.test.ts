/** @jest-environment node */
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { LONG_TEXT_LENGTH, LONG_TEXTS, TEXT_LENGTH, withinTextLimits } from './textLimits'

const folder = path.join(__dirname, '../../supabase/migrations')
const schema = readdirSync(folder)
  .map((name) => readFileSync(path.join(folder, name), 'utf8'))
  .join('\n')
const tables = [...schema.matchAll(/create table public\.(\w+) \(\n(.*?)\n\);/gs)].map(
  ([, name = '', body = '']) => ({ name, body }),
)

/** The server alone writes there. */
const writtenByServer = [
  'user_character_unlock_grants',
  'user_scene_chat_session_state',
  'referral_codes',
  'referral_redemptions',
  'user_storage',
]
const columnsOf = (body: string, type: RegExp) =>
  [...body.matchAll(/^ {2}("?\w+"?) (\S+)(.*(?:\n {4}.*)*)/gm)].flatMap(
    ([, column = '', own = '', rest = '']) =>
      type.test(own) && !/ references | check \(| gen_random_uuid/.test(rest) ? column : [],
  )

/** The columns that a check names, with the limit that it gives them. */
const limitsOf = (body: string, check: string) => {
  const [, columns = '', limit] =
    new RegExp(`constraint ${check} check \\((.*?) <= (\\d+)\\)`, 's').exec(body) ?? []
  return Object.fromEntries(
    [...columns.matchAll(/_length\(("?\w+"?)/g)].map(([, column]) => [column, Number(limit)]),
  )
}

test("every text and document of a learner's tables has the limit that the app knows", () => {
  const learners = tables.filter(
    ({ name, body }) => /references auth\.users|reviewer_id/.test(body) && !writtenByServer.includes(name),
  )
  expect(learners.length).toBeGreaterThan(10)
  for (const { name, body } of learners) {
    const texts = columnsOf(body, /^text,?$/).map((column) => [
      column,
      LONG_TEXTS.includes(column) ? LONG_TEXT_LENGTH : TEXT_LENGTH,
    ])
    const documents = columnsOf(body, /^(jsonb|text\[\]),?$/).filter((column) => column !== 'streak')
    expect([name, { ...limitsOf(body, 'text_length'), ...limitsOf(body, 'long_text_length') }]).toEqual([
      name,
      Object.fromEntries(texts),
    ])
    expect([name, Object.keys(limitsOf(body, 'document_size'))]).toEqual([name, documents])
  }
})

test('whoever may add rows to a table can only store so much there', () => {
  const open = [...schema.matchAll(/^grant select, insert.* on public\.(\w+)/gm)].map(([, name]) => name)
  const limited = [...schema.matchAll(/^select public\.limit_storage\('(\w+)', '/gm)].map(([, name]) => name)
  // Only reviewers write there, whom the project's owner names.
  expect(open.filter((name) => !limited.includes(name))).toEqual(['native_feedback_responses'])
})

const long = '가'.repeat(TEXT_LENGTH)

test.each([
  ['a name', { display_name: `${long}나` }, { display_name: long }],
  ['rows', [{ a: 1 }, { word: `${long}나` }], [{ a: 1 }, { word: long }]],
  ['names in a list', { p_keys: ['a', `${long}나`] }, { p_keys: ['a', long] }],
  ['no half of an emoji', { name: `${long.slice(1)}😀` }, { name: long.slice(1) }],
  ['no text that may be longer', { review_text: `${long}나` }, { review_text: `${long}나` }],
  ['no document', { metadata: { a: `${long}나` } }, { metadata: { a: `${long}나` } }],
])('what is sent is cut: %s', (_, sent, cut) => {
  expect(JSON.parse(withinTextLimits(JSON.stringify(sent)) as string)).toEqual(cut)
})
