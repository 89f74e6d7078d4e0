import ja from '@/locales/ja'

/** The app's texts as they start on a device with these languages. Its Japanese table is empty: a test gives its own. */
function startWith(...languageTags: string[]): typeof import('./i18n') {
  jest.resetModules()
  jest.doMock('@/platform/device', () => {
    const { device } = jest.requireActual('@/platform/device')
    const locales = languageTags.map((tag) => ({ languageTag: tag, languageCode: tag.split('-')[0] }))
    return { device: { ...device, locales: () => locales } }
  })
  jest.doMock('@/locales/ja', () => ({ default: {} }))
  return require('./i18n')
}

it.each([
  [['ko-KR', 'ja-JP'], 'ja'],
  [['zh-Hans-CN', 'de-AT'], 'de'],
  [['pt-BR'], 'en'],
  [[], 'en'],
])('of the languages %j it speaks the first that it knows', (languageTags, expected) => {
  expect(startWith(...languageTags).i18n.language).toBe(expected)
})

it.each([
  ['fr-FR', [0, 1]],
  ['de-DE', [1]],
])('in %s the singular follows %j', (languageTag, expected) => {
  expect([0, 1, 2].filter(startWith(languageTag).isSingular)).toEqual(expected)
})

it('shows English where a language has no text of its own', async () => {
  const { i18n, loadTexts } = startWith('ja-JP')
  const { login: _missing, ...auth } = ja.auth
  await loadTexts('ja', async () => ({ default: { ...ja, auth } }) as never)
  expect([i18n.t('buttons.next'), i18n.t('auth:login.landingCta')]).toEqual(['次へ', 'Start a story'])
  expect(i18n.resolvedLanguage).toBe('ja')
})

it('shows English, never a key, when a table is missing or an entry is broken', async () => {
  const { i18n, loadTexts } = startWith('ja-JP')
  await loadTexts('ja', () => Promise.reject(new Error('This part of the app could not be fetched')))
  expect(i18n.t('buttons.next')).toBe('Next')
  const broken = { common: { buttons: { next: '', back: null, close: '閉じる' }, labels: 'ホーム' } }
  await loadTexts('ja', async () => ({ default: broken as never }))
  const keys = ['buttons.next', 'buttons.back', 'buttons.close', 'labels.home', 'buttons.skip']
  expect(keys.map((key) => i18n.t(key))).toEqual(['Next', 'Back', '閉じる', 'Home', 'Skip'])
})
