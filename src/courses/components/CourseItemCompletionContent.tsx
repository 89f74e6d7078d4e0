import streakOff from '@assets/images/streak-off.png'
import streakOn from '@assets/images/streak-on.png'
import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getTranslated } from '@/core/contentTranslation'
import { readLearningShowRoman } from '@/core/learningPlaybackSettings'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { Image } from '@/ui/Image'
import { easing, play } from '@/ui/keyframes'
import { LinearGradient } from '@/ui/LinearGradient'
import { MovingView, still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { getWordMediaImageUrl } from '@/vocabulary/mediaUtils'
import type { LearnedTotals } from '@/vocabulary/useLearnedWords'
import type { CompletionWord } from '../hooks/useCompletionContent'
import { LearnedTotal } from '../LearnedTotal'
import { CourseCompletionNpcCard, type CourseCompletionNpcCardProps } from './CourseCompletionNpcCard'

export type CourseItemCompletionContentProps = {
  variant: 'default' | 'voca'
  thumbnailUrl: string | null
  /** Null while it isn't known. */
  stats: LearnedTotals | null
  /** Of the streak, at most seven. Null while it isn't known. */
  activeDaysCount: number | null
  vocabulary: CompletionWord[]
  character?: Omit<CourseCompletionNpcCardProps, 'variant' | 'hasMistakes'>
  hasMistakes: boolean
  isClosing: boolean
  onContinue: () => void
}

const TOTAL = { variant: 'heading', color: 'pointDeep' } as const
const WEEK = [0, 1, 2, 3, 4, 5, 6]

/** What was achieved, part by part. */
export function CourseItemCompletionContent({
  variant,
  thumbnailUrl,
  stats,
  activeDaysCount,
  vocabulary,
  character,
  hasMistakes,
  isClosing,
  onContinue,
}: CourseItemCompletionContentProps) {
  const { t } = useTranslation('course')
  const { top, bottom } = useSafeAreaInsets()
  const isDark = variant === 'default'
  const heading = isDark ? 'white' : 'ink'
  return (
    <View style={[styles.screen, { backgroundColor: isDark ? '#1A1A1A' : '#FFF8F8' }]}>
      {isDark && thumbnailUrl && (
        // The cards lie over whoever stands in its middle.
        <Image
          source={thumbnailUrl}
          contentFit="cover"
          blurRadius={16}
          transition={200}
          style={StyleSheet.absoluteFill}
        />
      )}
      <LinearGradient
        colors={isDark ? ['rgba(0,0,0,0.55)', 'rgba(0,0,0,0.65)'] : ['#FFF0F3', '#FFFFFF', '#FFF8F8']}
        locations={isDark ? undefined : [0, 0.52, 1]}
        style={StyleSheet.absoluteFill}
      />
      <ScrollView
        contentContainerStyle={[styles.column, { paddingTop: top + 44, paddingBottom: bottom + 130 }]}
        showsVerticalScrollIndicator={false}
      >
        <Part order={0}>
          <AppText variant="display" color={heading} center accessibilityRole="header">
            {t('completion.wellDone')}
          </AppText>
        </Part>
        <Part order={1}>
          <CourseCompletionNpcCard {...character} variant={variant} hasMistakes={hasMistakes} />
        </Part>
        <Part order={2}>
          <View style={styles.card}>
            <AppText variant="heading">{`📚 ${t('completion.youveLearned')}`}</AppText>
            <Row label={t('completion.words')}>
              <LearnedTotal
                {...TOTAL}
                total={stats?.total_words}
                added={stats?.new_words}
                testID="completion-words"
              />
            </Row>
            <Row label={t('completion.phrases')}>
              <LearnedTotal
                {...TOTAL}
                total={stats?.total_phrases}
                added={stats?.new_phrases}
                testID="completion-phrases"
              />
            </Row>
            <View style={styles.divider} />
            <Row label={t('completion.streak')}>
              {activeDaysCount === null ? (
                <AppText variant="heading" color="pointDeep" testID="completion-flames">
                  –
                </AppText>
              ) : (
                <View
                  role="img"
                  accessible
                  accessibilityLabel={`${activeDaysCount} / 7`}
                  style={styles.flames}
                  testID="completion-flames"
                >
                  {WEEK.map((day) => (
                    <Image
                      key={day}
                      source={day < activeDaysCount ? streakOn : streakOff}
                      contentFit="contain"
                      style={styles.flame}
                    />
                  ))}
                </View>
              )}
            </Row>
          </View>
        </Part>
        {vocabulary.length > 0 && (
          <Part order={3}>
            <AppText variant="heading" color={heading} style={styles.wordsHeading}>
              {t(isDark ? 'completion.expressionsToReview' : 'completion.wordsToReview')}
            </AppText>
            <View style={styles.words}>
              {vocabulary.map((word) => (
                <Word key={word.storageKey ?? word.wordKor} word={word} withPicture={!isDark} />
              ))}
            </View>
          </Part>
        )}
      </ScrollView>
      <LinearGradient
        colors={isDark ? ['rgba(0,0,0,0)', 'rgba(0,0,0,0.9)'] : ['rgba(255,248,248,0)', '#FFF8F8']}
        locations={[0, 0.5]}
        pointerEvents="none"
        style={[styles.veil, { height: bottom + 120 }]}
      />
      <View style={[styles.action, { bottom: Math.max(bottom + 18, 28) }]}>
        <Button
          title={t('completion.continue')}
          loading={isClosing}
          onPress={onContinue}
          testID="btn-course-item-completion-continue"
        />
      </View>
    </View>
  )
}

const entrances = [0, 1, 2, 3].map((order) =>
  play(
    {
      0: { opacity: 0, transform: [{ translateY: 25 }], animationTimingFunction: easing.quadInOut },
      320: { opacity: 1, transform: [{ translateY: 0 }] },
    },
    90 * order,
  ),
)

const Part = ({ order, children }: { order: number; children: ReactNode }) => (
  <MovingView style={!still && entrances[order]}>{children}</MovingView>
)

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <AppText color="inkSoft">{label}</AppText>
    {children}
  </View>
)

function Word({ word, withPicture }: { word: CompletionWord; withPicture: boolean }) {
  const [showRoman] = useState(readLearningShowRoman)
  return (
    <View style={styles.word}>
      {withPicture && word.storageKey && (
        <Image
          source={getWordMediaImageUrl(word.storageKey, 1, word.isWord ? 'word' : 'sentence')}
          contentFit="cover"
          transition={160}
          style={styles.wordPicture}
        />
      )}
      <View style={styles.wordTexts}>
        <AppText variant="heading" numberOfLines={2}>
          {word.wordKor}
        </AppText>
        <AppText variant="label" color="inkSoft" numberOfLines={2}>
          {getTranslated(word.meaningEn, word.meaningI18n)}
        </AppText>
        {showRoman && (
          <AppText variant="caption" color="inkFaint" numberOfLines={1}>
            {word.roman}
          </AppText>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { gap: spacing.lg, paddingHorizontal: spacing.screen },
  card: {
    gap: spacing.md,
    padding: spacing.screen,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    minHeight: 28,
  },
  divider: { height: 1, backgroundColor: semanticColors.line },
  flames: { flexDirection: 'row', flexShrink: 1, gap: 3 },
  flame: { flexShrink: 1, width: 24, height: 24 },
  wordsHeading: { marginTop: spacing.sm, marginBottom: spacing.md },
  words: { gap: spacing.sm },
  word: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    paddingLeft: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.white,
    ...shadow.card,
  },
  wordPicture: { width: 58, height: 58, borderRadius: radius.md, backgroundColor: semanticColors.surface },
  wordTexts: { flex: 1 },
  /** Words don't show through under the button. */
  veil: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  action: { position: 'absolute', left: spacing.screen, right: spacing.screen },
})
