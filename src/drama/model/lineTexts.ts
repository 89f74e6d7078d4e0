import { withKoreanName } from '@/characters/withKoreanName'
import { romanizePerCharacter } from '@/core/romanizePerCharacter'
import type { SegmentWordTiming } from '@/speech/types'
import { getGuideLocaleCandidates, resolveLocalizedText } from '../localizedText'
import type {
  DramaCaption,
  DramaCaptionWord,
  DramaChoice,
  DramaDecision,
  DramaLocalizedText,
  DramaResolvedLineGuide,
  DramaRuntimeEpisode,
  DramaRuntimePayload,
  DramaSegmentTextLine,
} from '../types'

/** The learner's language, and the two of the drama. */
export type DramaLocales = { locale: string; defaultLocale: string; sourceLocale: string }

export const resolveLocalizedCaptionText = (caption: DramaCaption, locale: string, fallbackLocale: string) =>
  resolveLocalizedText(caption.text, locale, fallbackLocale) ||
  caption.words.map(({ text }) => text).join(' ')

/** A translation is shown only when it says something else than the Korean line. */
export function resolveMeaningText(caption: DramaCaption, locales: DramaLocales): string | null {
  const inLocale = (locale: string) => resolveLocalizedCaptionText(caption, locale, locales.defaultLocale)
  const source = inLocale(locales.sourceLocale)
  return [locales.locale, locales.defaultLocale].map(inLocale).find((text) => text && text !== source) ?? null
}

const containsHangul = (text: string) => /[가-힣]/.test(text)

const romanizeKoreanLabel = (label: string) =>
  label.replace(/\S+/g, (word) => {
    const roman = romanizePerCharacter(word).join('')
    return roman.charAt(0).toUpperCase() + roman.slice(1)
  })

/** A name that the learner can read; "" for a speaker without one. */
export function resolveLocalizedSpeakerLabel({
  speakerName,
  speakerNameI18n,
  locale,
  fallbackLocale,
  sourceLocale,
}: {
  speakerName?: string | null
  speakerNameI18n?: DramaLocalizedText | null
  locale: string
  fallbackLocale: string
  sourceLocale: string
}): string {
  const readable = (name: string) =>
    locale === sourceLocale || !containsHangul(name) ? name : romanizeKoreanLabel(name)
  const own = speakerNameI18n?.[locale]?.trim()
  if (own) return readable(own)
  const fallback = (speakerNameI18n?.[fallbackLocale] ?? speakerNameI18n?.en)?.trim()
  if (fallback && !containsHangul(fallback)) return fallback
  return readable(speakerName?.trim() ?? '')
}

export function resolveCaptionBadgeLabel(
  caption: DramaCaption,
  { locale, defaultLocale, sourceLocale }: DramaLocales,
  title: string,
): string {
  const shown = locale === sourceLocale ? defaultLocale : locale
  const name = resolveLocalizedSpeakerLabel({
    ...caption,
    locale: shown,
    fallbackLocale: defaultLocale,
    sourceLocale,
  })
  return withKoreanName(name) || title
}

/** The title of the episode, or of the drama when it is played without one. */
export function resolveDramaTitle(
  payload: DramaRuntimePayload,
  episode: DramaRuntimeEpisode | null,
  locale: string,
): string {
  const { title, titleI18n } = episode ?? payload
  return resolveLocalizedText(titleI18n, locale, payload.defaultLocale).trim() || title
}

export function resolveRuntimeLineGuide(
  { lineGuide, romanization }: Pick<DramaCaption, 'lineGuide' | 'romanization'>,
  { locale, defaultLocale }: DramaLocales,
): DramaResolvedLineGuide | null {
  if (!lineGuide) return null
  const copy =
    getGuideLocaleCandidates(locale, defaultLocale)
      .map((key) => lineGuide.i18n?.[key])
      .find(Boolean) ?? lineGuide
  return {
    sentence: copy.sentence || lineGuide.sentence,
    ...(romanization && { romanization }),
    translation: copy.translation || lineGuide.translation,
    chunks: copy.chunks ?? [],
    vocab: copy.vocab ?? [],
    grammar: copy.grammar ?? [],
  }
}

export const resolveTextLineText = (line: DramaSegmentTextLine, locales: DramaLocales) =>
  resolveLocalizedText(
    { ...line.translations, [locales.sourceLocale]: line.sourceText },
    locales.locale,
    locales.defaultLocale,
  )

function resolveChoiceRomanization(choice: DramaChoice, label: string): string | null {
  const roman = choice.romanization?.trim() || romanizePerCharacter(label).join('')
  return roman === label ? null : roman
}

/** For a recording whose words were not timed: each gets the same share. */
export function buildChoicePracticeWords(text: string, durationMs: number): DramaCaptionWord[] {
  const words = durationMs > 0 ? (text.match(/\S+/g) ?? []) : []
  const at = (index: number) => Math.round((index * durationMs) / words.length)
  return words.map((word, index) => ({ text: word, startMs: at(index), endMs: at(index + 1) }))
}

/** A choice as a line of the learner. Like every caption, it has its words on the segment's clock. */
export function buildChoicePracticeCaption(
  { decisionKey, timeMs }: DramaDecision,
  choice: DramaChoice,
  { sourceLocale, defaultLocale }: DramaLocales,
): DramaCaption {
  const label = resolveLocalizedText(choice.label, sourceLocale, defaultLocale)
  const durationMs = choice.audioDurationMs ?? 0
  const words = choice.words?.length ? choice.words : buildChoicePracticeWords(label, durationMs)
  return {
    lineKey: `${decisionKey}:${choice.choiceKey}`,
    startMs: timeMs,
    endMs: timeMs + durationMs,
    speakerRole: 'user',
    text: choice.label,
    romanization: resolveChoiceRomanization(choice, label),
    audioUrl: choice.audioUrl,
    learningItemIds: choice.learningItemIds,
    lineGuide: choice.lineGuide,
    words: words.map((word) => ({ ...word, startMs: word.startMs + timeMs, endMs: word.endMs + timeMs })),
  }
}

export type DramaPronunciationModalTexts = {
  koreanText: string
  /** The translation, in the learner's language. */
  englishText?: string
  romanText?: string
  /** On the clock of the line's recording. */
  words?: SegmentWordTiming[]
}

export function buildPronunciationModalTexts(
  caption: DramaCaption,
  locales: DramaLocales,
): DramaPronunciationModalTexts {
  const englishText = resolveMeaningText(caption, locales)
  const romanText = caption.romanization?.trim()
  const seconds = (ms: number) => (ms - caption.startMs) / 1000
  const words = caption.words.map(({ text, startMs, endMs }) => ({
    word: text,
    startTime: seconds(startMs),
    endTime: seconds(endMs),
  }))
  return {
    koreanText: resolveLocalizedCaptionText(caption, locales.sourceLocale, locales.defaultLocale),
    ...(englishText && { englishText }),
    ...(romanText && { romanText }),
    ...(words.length > 0 && { words }),
  }
}
