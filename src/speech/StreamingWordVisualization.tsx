/*
 * Renders a Korean sentence in pieces that change colour with the recogniser's feedback, above an
 * optional romanization and translation. The feedback and hidden characters go through
 * `getSentenceParts`, which yields groups of pieces; each piece then gets a status colour, or a
 * mapping colour while it waits. The same alignment entries colour the translation, so matching
 * words share a colour. A passing final score overrides the single words: everything counts as
 * correct and nothing stays hidden. Only the romanization holds state, namely whether it has been
 * uncovered.
 */
import { memo, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, type TextStyle, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { MovingText, moving } from '@/ui/moving'
import { useLimitedText } from '@/ui/textSize'
import { fonts, radius, spacing } from '@/ui/tokens'
import { tokenizeKorean } from './model/characterFeedback'
import { getSentenceParts, type SentencePiece } from './model/sentenceParts'
import { getKoreanMappingIndex, getMappableEntries, mapTranslation } from './model/translationMapping'
import { wordMarks } from './model/wordFeedbackLine'
import {
  CORRECT_ANSWER_THRESHOLD,
  type WordAlignmentEntry,
  type WordFeedback,
  type WordFeedbackStatus,
} from './types'

type StreamingWordVisualizationProps = {
  koreanText: string
  englishText?: string
  romanText?: string
  wordFeedbacks: WordFeedback[]
  /** The ground it stands on. */
  mode?: 'dark' | 'light'
  /**
   * Null while no score exists. It also switches the mapping colours off once it is set, whatever
   * its value.
   */
  finalScore?: number | null
  /** Characters that stay hidden until they are heard. */
  maskedCharIndexes?: ReadonlySet<number>
  /** Given: a press on a hidden part calls it with the part's first character. */
  onRevealMaskedChar?: (index: number) => void
  compact?: boolean
  /**
   * Otherwise the romanization sits behind a mask until it is pressed.
   */
  revealRomanizationByDefault?: boolean
  contentAlignment?: 'center' | 'left'
  layoutVariant?: 'default' | 'karaoke'
  /** Words of the translation in the colour of the Korean words that they translate. */
  showTranslationWordMapping?: boolean
  wordAlignment?: WordAlignmentEntry[]
}

type Mode = 'dark' | 'light'

const GREEN = '#10B981'
/**
 * Waiting words need contrast with their ground, hence white on dark and dark grey on light; right
 * and wrong look the same on both.
 */
const STATUS_COLORS: Record<Mode, Record<WordFeedbackStatus, string>> = {
  dark: {
    correct: GREEN,
    incorrect: '#EF4444',
    missing: '#9CA3AF',
    pending: '#FFFFFF',
    extra: '#9CA3AF',
  },
  light: {
    correct: GREEN,
    incorrect: '#EF4444',
    missing: '#6B7280',
    pending: '#374151',
    extra: '#6B7280',
  },
}
const MAPPING_COLORS = ['#FB318C', '#7C3AED', '#0891B2', '#16A34A', '#EA580C', '#2563EB']
const UNMAPPED_COLOR = { dark: '#A3A3A3', light: '#6B7280' }
const SECONDARY_COLOR = { dark: 'rgba(255, 255, 255, 0.72)', light: '#6B5E5E' }

/**
 * Starts over after the sixth colour: index 7 gives 7 % 6 = 1, the same violet as index 1.
 * Sentence and translation both use it, which keeps their colours in step.
 */
const getMappingColor = (index: number) => MAPPING_COLORS[index % MAPPING_COLORS.length]

/**
 * A passing score paints even missing or wrong words green. Below the threshold, or without a
 * score, the word's own status decides.
 */
export function getWordStatusColor(
  status: WordFeedbackStatus,
  mode: Mode,
  finalScore: number | null,
): string {
  const isPassed = finalScore !== null && finalScore >= CORRECT_ANSWER_THRESHOLD
  return STATUS_COLORS[mode][isPassed ? 'correct' : status]
}

/** A Korean sentence whose words take their colour as they are heard, with romanization and translation. */
export const StreamingWordVisualization = memo(function StreamingWordVisualization({
  koreanText,
  englishText = '',
  romanText = '',
  wordFeedbacks,
  mode = 'dark',
  finalScore = null,
  maskedCharIndexes,
  onRevealMaskedChar,
  compact = false,
  revealRomanizationByDefault = false,
  contentAlignment = 'center',
  layoutVariant = 'default',
  showTranslationWordMapping = false,
  wordAlignment,
}: StreamingWordVisualizationProps) {
  // Kept between renders, because feedback changes often during an attempt while the alignment
  // doesn't. A new `wordAlignment` array on every render would defeat this and the memo below.
  // With mapping off the list is empty, which also gives the translation its plain look.
  const entries = useMemo(
    () => (showTranslationWordMapping ? getMappableEntries(wordAlignment ?? []) : []),
    [showTranslationWordMapping, wordAlignment],
  )
  // One entry per Korean word, in sentence order, so that a piece's `word` can be used as the
  // index.
  const mappings = useMemo(
    () => tokenizeKorean(koreanText).map(({ word }) => getKoreanMappingIndex(word, entries)),
    [koreanText, entries],
  )
  // Must stay below the hooks: returning before them would change their number between renders,
  // which React doesn't allow.
  if (!koreanText) return null

  const isPassed = finalScore !== null && finalScore >= CORRECT_ANSWER_THRESHOLD
  // Once passed, the hidden characters are no longer handed over, so the whole sentence becomes
  // readable.
  const groups = getSentenceParts(koreanText, wordFeedbacks, isPassed ? undefined : maskedCharIndexes)
  const isKaraoke = layoutVariant === 'karaoke'
  const size = isKaraoke ? styles.karaokeWord : compact ? styles.compactWord : styles.word
  const isLeft = contentAlignment === 'left'

  // The mapping colour only serves as a guide before the word is judged. In dark mode a waiting
  // word with mapping 1 is violet; when a failing score arrives and it is still pending, it turns
  // white.
  const colorOf = ({ status, word }: SentencePiece) => {
    const mapping = word === null ? null : mappings[word]
    // `!= null` keeps mapping 0, the first colour, and rejects both null and an index without an
    // entry.
    return finalScore === null && status === 'pending' && mapping != null
      ? getMappingColor(mapping)
      : getWordStatusColor(status, mode, finalScore)
  }

  // The status is overridden together with the colour, so a missing word in a passed sentence also
  // gets the mark and pulse of a correct one. Groups are keyed by their start in the sentence,
  // which stays the same while feedback changes the pieces inside.
  return (
    <View style={[styles.column, isLeft && styles.leftColumn, compact && styles.compactColumn]}>
      <View style={[styles.sentence, isLeft ? styles.left : styles.center]} testID="pronunciation-sentence">
        {groups.map(({ start, pieces }) => (
          <View key={start} style={styles.group}>
            {pieces.map((piece, index) => (
              <Piece
                key={index}
                text={piece.text}
                status={isPassed ? 'correct' : piece.status}
                color={colorOf(piece) ?? ''}
                maskedFrom={piece.maskedFrom}
                onReveal={onRevealMaskedChar}
                size={size}
              />
            ))}
          </View>
        ))}
      </View>
      {romanText !== '' && (
        <Romanization
          text={romanText}
          mode={mode}
          isKaraoke={isKaraoke}
          isRevealedAtFirst={revealRomanizationByDefault}
          isLeft={isLeft}
        />
      )}
      {englishText !== '' && (
        <Translation text={englishText} entries={entries} mode={mode} isKaraoke={isKaraoke} isLeft={isLeft} />
      )}
    </View>
  )
})

/**
 * These are plain values and a shared style object, so the shallow comparison of `memo` works.
 * `onReveal` is compared by identity: a new function on every render would redraw every piece.
 */
type PieceProps = {
  text: string
  status: WordFeedbackStatus
  color: string
  /**
   * Index of the first hidden character, or null for readable text.
   */
  maskedFrom: number | null
  onReveal?: (index: number) => void
  size: TextStyle
}

/** Redrawn only when its word has been heard. */
const Piece = memo(function Piece({ text, status, color, maskedFrom, onReveal, size }: PieceProps) {
  const { t } = useTranslation('lessons')
  const limited = useLimitedText(size)
  // Compared with null because 0 is a valid index: the sentence may begin with a hidden part. The
  // text is still laid out, but transparent, so the mask has its width. Without `onReveal` the
  // mask is neither a button nor pressable.
  if (maskedFrom !== null) {
    return (
      <Pressable
        accessibilityRole={onReveal ? 'button' : undefined}
        accessibilityLabel={t('speech.hiddenWord')}
        disabled={!onReveal}
        hitSlop={8}
        onPress={() => onReveal?.(maskedFrom)}
        style={styles.mask}
        testID="pronunciation-masked"
      >
        <AppText style={[size, styles.hidden]}>{text}</AppText>
      </Pressable>
    )
  }
  // The key changes when a word is judged, or when the verdict flips, so the text mounts anew and
  // the pulse plays from its start. Pending, missing and extra share one key and change colour
  // without a new mount.
  const isJudged = status === 'correct' || status === 'incorrect'
  return (
    <MovingText
      key={isJudged ? status : 'waiting'}
      {...limited}
      style={[limited.style, { color }, isJudged && pulse, wordMarks[status]]}
      testID={`pronunciation-word-${status}`}
    >
      {text}
    </MovingText>
  )
})

function Romanization({
  text,
  mode,
  isKaraoke,
  isRevealedAtFirst,
  isLeft,
}: {
  text: string
  mode: Mode
  isKaraoke: boolean
  isRevealedAtFirst: boolean
  isLeft: boolean
}) {
  const { t } = useTranslation('lessons')
  // `useState` reads the prop only on the first render, so the condition below checks the prop
  // again; turning it on later uncovers the text too. A press uncovers it for as long as this
  // component stays mounted, even if `text` changes.
  const [isRevealed, setRevealed] = useState(isRevealedAtFirst)
  const size = isKaraoke ? styles.karaokeRoman : styles.roman
  const align: TextStyle = { textAlign: isLeft ? 'left' : 'center' }
  if (isRevealed || isRevealedAtFirst) {
    return <AppText style={[size, align, { color: SECONDARY_COLOR[mode] }]}>{text}</AppText>
  }
  // The hidden text still takes up its space, which gives the mask the size of the words beneath.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('speech.showRomanization')}
      hitSlop={10}
      onPress={() => setRevealed(true)}
      style={({ pressed }) => [styles.romanMask, pressed && styles.pressed]}
      testID="romanization-hidden-mask"
    >
      <AppText style={[size, align, styles.romanHidden]}>{text}</AppText>
    </Pressable>
  )
}

function Translation({
  text,
  entries,
  mode,
  isKaraoke,
  isLeft,
}: {
  text: string
  entries: WordAlignmentEntry[]
  mode: Mode
  isKaraoke: boolean
  isLeft: boolean
}) {
  const align: TextStyle = { textAlign: isLeft ? 'left' : 'center' }
  const size = isKaraoke ? styles.karaokeTranslation : styles.translation
  // No mapping to show: the translation is a single text in the secondary colour.
  if (entries.length === 0) {
    return (
      <AppText weight="semibold" style={[size, align, { color: SECONDARY_COLOR[mode] }]}>
        {text}
      </AppText>
    )
  }
  // The parts are nested in one outer text, so the sentence wraps as a whole. Parts without a
  // mapping stay grey, the others are bold in the colour of their Korean word.
  return (
    <AppText weight="semibold" style={[size, align, { color: UNMAPPED_COLOR[mode] }]}>
      {mapTranslation(text, entries).map((part, index) => (
        <AppText
          key={index}
          weight={part.mapping === null ? 'semibold' : 'bold'}
          style={[
            size,
            { color: part.mapping === null ? UNMAPPED_COLOR[mode] : getMappingColor(part.mapping) },
          ]}
        >
          {part.text}
        </AppText>
      ))}
    </AppText>
  )
}

/**
 * There is no 100% keyframe, so after the peak at 40% (104 of 260 ms) the word returns to its own
 * scale.
 */
const pulse = moving({
  animationName: { '0%': { transform: [{ scale: 1 }] }, '40%': { transform: [{ scale: 1.08 }] } },
  animationDuration: '260ms',
  animationTimingFunction: 'ease-out',
}) as TextStyle

/**
 * `hidden` and `romanHidden` use opacity because removing the text would collapse the masks.
 * Groups may wrap and are capped at the full width, so a long word can't run out of the sentence.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
  leftColumn: { alignItems: 'stretch' },
  compactColumn: { gap: spacing.sm, paddingVertical: spacing.xs },
  sentence: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm, rowGap: 6 },
  center: { justifyContent: 'center' },
  left: { justifyContent: 'flex-start' },
  group: { flexDirection: 'row', flexWrap: 'wrap', maxWidth: '100%' },
  word: { fontFamily: fonts.bold, fontSize: 30, lineHeight: 36 },
  compactWord: { fontFamily: fonts.bold, fontSize: 26, lineHeight: 30 },
  karaokeWord: { fontFamily: fonts.bold, fontSize: 21, lineHeight: 28 },
  mask: { borderRadius: 6, backgroundColor: '#E5E7EB', marginVertical: 2 },
  hidden: { opacity: 0 },
  roman: { fontSize: 18, lineHeight: 26, fontStyle: 'italic' },
  karaokeRoman: { fontSize: 13, lineHeight: 18, fontStyle: 'italic' },
  romanMask: { borderRadius: radius.sm, backgroundColor: '#D1D5DB', paddingHorizontal: spacing.sm },
  romanHidden: { opacity: 0 },
  pressed: { opacity: 0.7 },
  translation: { fontSize: 18, lineHeight: 26 },
  karaokeTranslation: { fontSize: 15, lineHeight: 20 },
})
