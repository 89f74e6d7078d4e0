import { LIBRARY_VOCA_LESSONS } from './libraryVocaLessons'

const words = LIBRARY_VOCA_LESSONS.flatMap((lesson) => lesson.words)
const prompts = LIBRARY_VOCA_LESSONS.map((lesson) => lesson.patternPrompt)
const sentences = [...words.map((word) => word.sentence), ...prompts]

const distinct = (values: string[]) => new Set(values).size === values.length
const endsInConsonant = (text: string) => (text.charCodeAt(text.length - 1) - 0xac00) % 28 !== 0

/** Particles that change with the sound before them: [after a consonant, after a vowel]. */
const PARTICLES: [RegExp, boolean][] = [
  [/^(이에요|을( |$)|은( |$)|이( |$)|과( |$)|으로)/, true],
  [/^(예요|를( |$)|는( |$)|가( |$)|와( |$))/, false],
]

describe('the thirty day lessons', () => {
  it('teach ninety different words under thirty patterns, with no key used twice', () => {
    expect(LIBRARY_VOCA_LESSONS.map((lesson) => lesson.id)).toEqual(
      Array.from({ length: 30 }, (_, index) => `voca-${index + 1}`),
    )
    expect(LIBRARY_VOCA_LESSONS.every((lesson) => lesson.words.length === 3)).toBe(true)
    expect(distinct(LIBRARY_VOCA_LESSONS.map((lesson) => lesson.pattern))).toBe(true)
    expect(distinct(words.map((word) => word.wordKor))).toBe(true)
    expect(distinct(words.map((word) => word.storageKey))).toBe(true)
    expect(distinct(sentences.map((sentence) => sentence.storageKey))).toBe(true)
    expect(distinct(sentences.map((sentence) => sentence.roman))).toBe(true)
  })

  it.each(words.map((word) => [word.wordKor, word] as const))(
    '%s can be typed, has a part of romanization for each syllable and a well-formed key',
    (_, word) => {
      expect(word.wordKor).toMatch(/^[가-힣]{2,5}$/)
      expect(word.roman.split('-')).toHaveLength(word.wordKor.length)
      expect(word.storageKey).toMatch(/^[a-z]+(-[a-z]+)*_[a-z]+(-[a-z]+)*$/)
    },
  )

  it.each(sentences.map((sentence) => [sentence.korean, sentence] as const))(
    '"%s" is romanized word by word and syllable by syllable',
    (_, sentence) => {
      const syllables = (text: string) => text.split(' ').map((part) => part.length)
      expect(sentence.roman.split(' ').map((part) => part.split('-').length)).toEqual(
        syllables(sentence.korean.replace(/[^가-힣 ]/g, '')),
      )
      expect(sentence.roman).toMatch(/^[a-z -]+$/)
      expect(sentence.storageKey).toMatch(/^[a-z-]+_[a-z-]+_[0-9a-f]{8}$/)
    },
  )

  it.each(LIBRARY_VOCA_LESSONS.map((lesson) => [lesson.pattern, lesson] as const))(
    '"%s" takes each of its words with the right particle',
    (pattern, lesson) => {
      const [before, after] = pattern.split('___') as [string, string]
      for (const word of lesson.words) {
        expect(word.sentence.korean).toBe(before + word.wordKor + after)
        expect(word.sentence.imageStorageKey).toBe(word.storageKey)
        for (const [particle, needsConsonant] of PARTICLES) {
          if (particle.test(after)) {
            expect(endsInConsonant(word.wordKor)).toBe(needsConsonant)
          }
        }
      }
    },
  )

  it.each(LIBRARY_VOCA_LESSONS.map((lesson, index) => [index + 1, lesson] as const))(
    'day %i introduces its pattern with a sentence made of words already taught',
    (day, lesson) => {
      const prompt = lesson.patternPrompt.korean
      for (const fixedPart of lesson.pattern.split('___')) {
        expect(prompt).toContain(fixedPart.replace(/^[,\s]+|[,\s]+$/g, ''))
      }
      const taught = LIBRARY_VOCA_LESSONS.slice(0, day - 1).flatMap((earlier) => earlier.words)
      expect(day === 1 || taught.some((word) => prompt.includes(word.wordKor))).toBe(true)
    },
  )
})
