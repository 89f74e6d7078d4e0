import { resolveLocalizedText } from '../localizedText'
import {
  buildChoicePracticeCaption,
  buildPronunciationModalTexts,
  resolveCaptionBadgeLabel,
  resolveRuntimeLineGuide,
} from './lineTexts'
import { buildUserTurnCaptions } from './segmentTimeline'
import { resolveDramaStorageAssets } from './storageAssets'
import { asks, choice, drama, RESUME, says, segment, turn } from './testDramas'

const speaking = (locale: string) => ({ locale, defaultLocale: 'en', sourceLocale: 'ko' })

test.each([
  ['zh_Hant_TW', { zhHant: '好', en: 'Good' }, '好'],
  ['es-MX', { de: 'Gut', es: 'Bien', en: 'Good' }, 'Bien'],
  ['ja', { de: 'Gut', ja: ' ', ko: '좋아', en: 'Good' }, 'Good'],
  ['ja', { de: null, fr: 'Bien' }, 'Bien'],
  ['ja', {}, ''],
])('%s reads %j as "%s"', (locale, texts, text) => {
  expect(resolveLocalizedText(texts, locale, 'en')).toBe(text)
})

test.each([
  ['ja', { speakerName: '민수', speakerNameI18n: { ja: 'ミンス' } }, 'ミンス'],
  ['ja', { speakerNameI18n: { ja: '김 민수' } }, 'Gim Minsu'],
  ['ko', { speakerName: '민수', speakerNameI18n: { en: 'Min' } }, 'Min'],
  ['de', { speakerName: '민수', speakerNameI18n: { en: '' } }, 'Minsu'],
  ['de', {}, 'The title'],
])('in %s the speaker %j is called %s', (locale, speaker, label) => {
  expect(resolveCaptionBadgeLabel({ ...says('a', 0, 1), ...speaker }, speaking(locale), 'The title')).toBe(
    label,
  )
})

test('notes come from one copy, never the Korean one; only sentence and translation fall back', () => {
  const lineGuide = {
    sentence: '안녕',
    translation: 'Hi',
    chunks: [{ text: '안녕', meaning: 'peace' }],
    i18n: { de: { sentence: '', translation: 'Hallo' }, ko: { translation: '인사' } },
  }
  expect(resolveRuntimeLineGuide({ lineGuide }, speaking('de-AT'))).toEqual({
    sentence: '안녕',
    translation: 'Hallo',
    chunks: [],
    vocab: [],
    grammar: [],
  })
  expect(resolveRuntimeLineGuide({ lineGuide }, speaking('fr'))).toMatchObject({
    translation: 'Hi',
    chunks: [{}],
  })
})

test('the words of a practice count from the start of its recording, wherever the line stands', () => {
  const words = [{ text: '네', startMs: 250, endMs: 900 }]
  const [line] = buildUserTurnCaptions([{ ...turn('own', 4000), captions: [{ endMs: 900, words }] }])
  expect(line).toMatchObject({ startMs: 4000, endMs: 4900 })
  expect(buildPronunciationModalTexts(line!, speaking('en')).words).toEqual([
    { word: '네', startTime: 0.25, endTime: 0.9 },
  ])

  const reply = choice('c', RESUME, { label: { ko: '네, 좋아요', en: 'Fine' }, audioDurationMs: 1000 })
  const caption = buildChoicePracticeCaption(asks(3000, reply), reply, speaking('de'))
  expect(buildPronunciationModalTexts(caption, speaking('de'))).toMatchObject({
    koreanText: '네, 좋아요',
    englishText: 'Fine',
    romanText: expect.stringMatching(/^ne, jo/),
    words: [
      { startTime: 0, endTime: 0.5 },
      { startTime: 0.5, endTime: 1 },
    ],
  })
})

test('stored files become addresses, down to a picture in the notes of one language', () => {
  const vocab = [{ word: '물', meaning: 'Wasser', imageUrl: 'word-media/mul.png' }]
  const lineGuide = { sentence: '물', translation: 'Water', i18n: { de: { vocab } } }
  const given = drama([segment('a', { captions: [{ ...says('a', 0, 1), lineGuide }] }), segment('b')])
  const resolved = resolveDramaStorageAssets(given)
  expect(resolved.segments[0]?.captions[0]?.lineGuide?.i18n?.de?.vocab?.[0]?.imageUrl).toMatch(
    /\/object\/public\/word-media\/mul\.png$/,
  )
  expect(vocab[0]?.imageUrl).toBe('word-media/mul.png')
  expect(resolved.segments[1]).toBe(given.segments[1])
})
