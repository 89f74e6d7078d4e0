import {
  courseItemHasSceneCopy,
  getBreakdownTranslation,
  getSegmentTranslation,
  getTranslated,
  resolveCourseItemI18nText,
  resolveI18nFieldDisplayText,
} from './contentTranslation'
import { i18n, mapLocaleToSupportedLanguage } from './i18n'

test.each([
  ['zh-Hans-CN', 'zh', null],
  ['zh-Hant-HK', 'zh', 'zh-TW'],
  ['zh-MO', 'zh', 'zh-TW'],
  ['fr-FR', 'fr', 'fr'],
  ['ko-KR', 'ko', null],
  ['pt-BR', 'pt', null],
])('a device in %s', (languageTag, languageCode, expected) => {
  expect(mapLocaleToSupportedLanguage({ languageTag, languageCode })).toBe(expected)
})

describe.each([
  [
    'ja',
    [
      () => [getTranslated('Hello', { ja: '' }), 'Hello'],
      () => [getTranslated('Hello', { ja: 'やあ' }), 'やあ'],
    ],
  ],
  [
    'fr',
    [
      () => [resolveCourseItemI18nText(' ', { es: 'Hola' }), 'Hola'],
      () => [resolveCourseItemI18nText('Hello ', null), 'Hello '],
      () => [resolveI18nFieldDisplayText('plain', { en: 'English', es: 'Hola' }), 'English'],
    ],
  ],
  [
    'zh-TW',
    [
      () => [resolveI18nFieldDisplayText('plain', { zhHant: ' 你好 ', en: 'Hi' }), '你好'],
      () => [getSegmentTranslation({ en: 'Hi', en_i18n: { zhHant: '你好' } }), '你好'],
      () => [getSegmentTranslation({ en: 'Hi', 'zh-TW': '您好', en_i18n: { zhHant: '你好' } }), '您好'],
      () => [getBreakdownTranslation({ english_translation: 'rice', 'translation_zh-TW': '飯' }), '飯'],
    ],
  ],
] as [string, (() => [string, string])[]][])('content in %s', (language, cases) => {
  beforeAll(() => i18n.changeLanguage(language))
  afterAll(() => i18n.changeLanguage('en'))
  test.each(cases.map((entry, index) => [index, entry] as const))('case %i', (_index, entry) => {
    const [shown, expected] = entry()
    expect(shown).toBe(expected)
  })
})

test('a scene card needs a picture or a text', () => {
  expect(courseItemHasSceneCopy(' ', null, { en: ' ' })).toBe(false)
  expect(courseItemHasSceneCopy(null, null, { fr: 'Bonjour' })).toBe(true)
})

test('a text that a language lacks is shown in English, and a count asks for no plural', async () => {
  await i18n.changeLanguage('es')
  i18n.addResourceBundle('en', 'common', { counted: '{{count}} of <b>' }, true)
  expect(i18n.t('counted', { count: 2 })).toBe('2 of <b>')
  await i18n.changeLanguage('en')
})
