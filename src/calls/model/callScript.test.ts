import { existsSync, statSync } from 'node:fs'
import callScripts from '../../../supabase/seed/call_scripts.json'
import { getCallAudioUrls } from './callAssets'
import {
  type CallDemoScript,
  getCallDemoLocale,
  getCallDemoTranslation,
  getChoicesForLevel,
  getFallbackScript,
  isCallDemoScript,
  isCharacterTurn,
} from './callScript'
import { readCallPracticeState } from './practiceState'

const MEDIA = `${process.cwd()}/supabase/seed/media`
/** Of every recording: 40 kbit/s. */
const BYTES_PER_SECOND = 5000

test('every script of the app can be played and tells how long each recording is', () => {
  const builtIn = ['do_min', 'min_ji', 'somebody_new'].map(getFallbackScript)
  expect(builtIn.map(({ tutor }) => tutor.name)).toEqual(['Vezid', 'Zuduz', '한결'])
  const seeded: CallDemoScript[] = callScripts.map(({ storage_path }) =>
    require(`${MEDIA}/call-assets/${storage_path}`),
  )
  for (const script of [...builtIn, ...seeded]) {
    expect([script.id, isCallDemoScript(script)]).toEqual([script.id, true])
    const files = getCallAudioUrls(script).map((url) => MEDIA + url.slice(url.indexOf('/call-assets/')))
    expect(files.filter((file) => !existsSync(file))).toEqual([])
    const lines = script.turns.flatMap((turn) => (isCharacterTurn(turn) ? turn : getChoicesForLevel(turn)))
    const wrongLengths = lines.filter(
      ({ audio_dur }, at) => !(Math.abs(statSync(files[at]!).size / BYTES_PER_SECOND - audio_dur!) < 0.2),
    )
    expect(wrongLengths).toEqual([])
  }
})

test.each([
  ['no turns', []],
  ['a turn that is nothing', [null]],
  ['a line without Korean', [{ speaker: 'ai', ko: ' ' }]],
  ['a length that is no number', [{ speaker: 'ai', ko: '네', audio_dur: '3' }]],
  ['a line of an hour', [{ speaker: 'ai', ko: '네', audio_dur: 3600 }]],
  ['a translation that is no text', [{ speaker: 'ai', ko: '네', de: {} }]],
  ['a turn without answers', [{ speaker: 'user', choices: [] }]],
  ['an answer without Korean', [{ speaker: 'user', choices: [{ en: 'Yes' }] }]],
])('no script: %s', (_, turns) => {
  expect(isCallDemoScript({ id: 'x', title: '', tutor: { name: 'x' }, turns })).toBe(false)
})

test.each([
  [['B1', 'A1', 'A1', 'A1'], '12'],
  [['B1', 'A1'], '1'],
  [['B1', 'a1', 'B2'], '01'],
  [[undefined, undefined, undefined], '01'],
])('of answers at %j, those at %s are offered', (levels, places) => {
  const choices = levels.map((level, place) => ({ ko: String(place), level }))
  expect(getChoicesForLevel({ choices }).map(({ ko }) => ko)).toEqual([...places])
})

test.each([
  ['ja-JP', 'はい'],
  ['zh-Hant', '是'],
  ['de', 'Yes'],
  ['pt-BR', 'Yes'],
])('a line in %s', (language, shown) => {
  const line = { ko: '네', en: 'Yes', jp: 'はい', cn: '是', de: null }
  expect(getCallDemoTranslation(line, getCallDemoLocale(language))).toBe(shown)
})

test('no call starts on a script whose file is not named', () => {
  const row = { can_start_today: true, next_script_id: 'a', next_dataset_name: 'a', next_storage_bucket: 'b' }
  expect(readCallPracticeState({ ...row, next_storage_path: 'a.json' }).canStartToday).toBe(true)
  expect(readCallPracticeState({ ...row, next_storage_path: ' ' }).canStartToday).toBe(false)
  expect(readCallPracticeState(null).canStartToday).toBe(false)
})
