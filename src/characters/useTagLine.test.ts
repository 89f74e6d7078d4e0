import { renderHook } from '@testing-library/react'
import { i18n, loadTexts } from '@/core/i18n'
import ja from '@/locales/ja'
import roster from '../../supabase/seed/characters.json'
import { useTagLine } from './useTagLine'

const read = (tags: string[]) => renderHook(() => useTagLine(tags)).result.current

describe('in Japanese', () => {
  beforeAll(async () => {
    await loadTexts('ja', async () => ({ default: ja }))
    await i18n.changeLanguage('ja')
  })
  afterAll(() => i18n.changeLanguage('en'))

  it.each(roster.map(({ key, tags }) => [key, tags] as const))('says what %s is like', (_, tags) => {
    expect(read([...tags])).toMatch(/^#[^a-z# ]+ #[^a-z# ]+$/i)
  })

  it('leaves a tag as it is that nobody has translated', () => {
    expect(read(['warm', 'brand-new'])).toBe('#\u2060あたたかい #\u2060brand-new')
  })
})
