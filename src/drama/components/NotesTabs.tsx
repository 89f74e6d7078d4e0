import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import type { DramaResolvedLineGuide } from '../types'

const CHUNK_COLORS = ['#FF8A8A', '#FFB388', '#7FB9E8', '#7BD0A9', '#D88FBA']

/** Dark beside a caption, light beside a practice. */
export const NOTES_LOOKS = {
  dark: {
    ground: ['#232227', '#17161A'],
    text: semanticColors.white,
    muted: '#B9B7C0',
    line: 'rgba(255, 255, 255, 0.16)',
    fill: 'rgba(255, 255, 255, 0.08)',
    selected: semanticColors.point,
    badge: { backgroundColor: 'rgba(0, 0, 0, 0.6)', color: semanticColors.white },
  },
  light: {
    ground: [semanticColors.white, semanticColors.lilacSoft],
    text: '#111827',
    muted: '#5B6170',
    line: 'rgba(17, 24, 39, 0.12)',
    fill: 'rgba(17, 24, 39, 0.06)',
    selected: '#111827',
    badge: { backgroundColor: 'rgba(255, 255, 255, 0.92)', color: semanticColors.pointDeep },
  },
}

type NotesLook = (typeof NOTES_LOOKS)[keyof typeof NOTES_LOOKS]
type Props = { guide: DramaResolvedLineGuide; look: NotesLook }

/** The same in the header and in the list. */
export const chunkColor = (index: number) => CHUNK_COLORS[index % CHUNK_COLORS.length]

export function ChunkNotes({ guide, look }: Props) {
  return guide.chunks.map(({ text, meaning }, index) => (
    <View key={index}>
      <AppText weight="bold" style={[styles.large, { color: chunkColor(index) }]}>
        {text}
      </AppText>
      <AppText style={{ color: look.text }}>{meaning}</AppText>
    </View>
  ))
}

export function WordNotes({ guide, look }: Props) {
  return (
    <View style={styles.words}>
      {guide.vocab.map(({ word, meaning, imageUrl, level }, index) => (
        <View key={index} style={[styles.word, { backgroundColor: look.fill }]}>
          <View style={[styles.picture, { backgroundColor: look.fill }]}>
            <AppText aria-hidden weight="bold" style={[styles.initial, { color: look.muted }]}>
              {word.charAt(0)}
            </AppText>
            {!!imageUrl && <Image source={imageUrl} style={StyleSheet.absoluteFill} />}
            {!!level && (
              <AppText variant="caption" weight="bold" style={[styles.level, look.badge]}>
                {level}
              </AppText>
            )}
          </View>
          <View style={styles.wordTexts}>
            <AppText variant="heading" weight="bold" numberOfLines={1} style={{ color: look.text }}>
              {word}
            </AppText>
            <AppText variant="label" weight="regular" numberOfLines={2} style={{ color: look.muted }}>
              {meaning}
            </AppText>
          </View>
        </View>
      ))}
    </View>
  )
}

export function GrammarNotes({ guide, look }: Props) {
  return guide.grammar.map(({ pattern, meaning, level, examples }, index) => (
    <View key={index} style={styles.point}>
      <AppText weight="bold" style={[styles.large, { color: look.text }]}>
        {pattern}
        {!!level && <AppText variant="label" style={{ color: look.muted }}>{` · ${level}`}</AppText>}
      </AppText>
      <View style={styles.accent} />
      <AppText style={{ color: look.text }}>{meaning}</AppText>
      {!!examples?.length && (
        <View style={[styles.examples, { borderLeftColor: look.line }]}>
          <AppText style={{ color: look.muted }}>{examples.join('\n')}</AppText>
        </View>
      )}
    </View>
  ))
}

const styles = StyleSheet.create({
  large: { fontSize: 21, lineHeight: 30 },
  words: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.md },
  word: { width: '48%', borderRadius: radius.lg, overflow: 'hidden' },
  picture: { aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
  initial: { fontSize: 56, lineHeight: 76 },
  level: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    paddingHorizontal: spacing.sm,
    borderRadius: radius.sm,
    overflow: 'hidden',
  },
  wordTexts: { paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
  point: { gap: 6 },
  accent: { width: 28, height: 2, backgroundColor: semanticColors.point },
  examples: { paddingLeft: spacing.md, borderLeftWidth: 2 },
})
