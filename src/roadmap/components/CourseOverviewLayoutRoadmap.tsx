import { useCallback, useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import type { CourseOverviewModel } from '../hooks/useCourseOverviewScreenModel'
import { CourseChapter } from './CourseChapter'
import { CourseOverviewAllCompletedFooter } from './CourseOverviewAllCompletedFooter'
import { LockIcon } from './RoadmapItem'

const SCROLL_DELAY_MS = 600
/** How far down the window the current item is brought to stand. */
const ITEM_PLACE = 0.3

type Props = Pick<
  CourseOverviewModel,
  'path' | 'handleItemPress' | 'handleBellRing' | 'handleBellSurveySubmit'
> & {
  bottomInset: number
  showLockedToast: (message: string) => void
}

/** Brings the learner's place into view, once, unless they have begun to scroll by themselves. */
function useCourseOverviewAutoScroll() {
  const scrollViewRef = useRef<ScrollViewInstance>(null)
  const seen = useRef({ chapter: 0, item: 0, hasScrolled: false }).current
  const { height } = useAppWindow()
  useEffect(() => {
    const timer = setTimeout(() => {
      const y = seen.chapter + Math.max(0, seen.item - ITEM_PLACE * height)
      if (!seen.hasScrolled && y > spacing.lg) scrollViewRef.current?.scrollTo({ y, animated: true })
      seen.hasScrolled = true
    }, SCROLL_DELAY_MS)
    return () => clearTimeout(timer)
  }, [seen, height])
  return {
    scrollViewRef,
    onMeasured: (part: 'chapter' | 'item', top: number) => {
      seen[part] = top
    },
    onScroll: () => {
      seen.hasScrolled = true
    },
  }
}

/** The chapters of a path, and what it says at its end. */
export function CourseOverviewLayoutRoadmap({ path, bottomInset, showLockedToast, ...model }: Props) {
  const { t } = useTranslation('course')
  const { scrollViewRef, onMeasured, onScroll } = useCourseOverviewAutoScroll()
  const explainLock = useCallback(
    (episode: number) => showLockedToast(t('courseOverview.lockedEpisodeToast', { episode })),
    [showLockedToast, t],
  )
  return (
    <ScrollView
      ref={scrollViewRef}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={200}
      onScroll={onScroll}
      contentContainerStyle={{ paddingTop: spacing.md, paddingBottom: bottomInset + 40 }}
      testID="course-overview-list"
    >
      {path.chapters.map((chapter, place) => (
        <CourseChapter
          key={chapter.course.id}
          {...chapter}
          place={place}
          isLegacy={path.isLegacy}
          onItemPress={model.handleItemPress}
          onLockedPreviewPress={explainLock}
          onMeasured={onMeasured}
        />
      ))}
      {path.isLegacy ? null : path.globalCurrentItem ? (
        <View style={styles.closing}>
          <LockIcon size={14} color={semanticColors.inkFaint} />
          <AppText variant="caption" color="inkFaint" center style={styles.closingText}>
            {t('courseOverview.unlockMoreEpisodes')}
          </AppText>
        </View>
      ) : (
        <CourseOverviewAllCompletedFooter
          scrollRef={scrollViewRef}
          onBellRing={model.handleBellRing}
          onSurveySubmit={model.handleBellSurveySubmit}
        />
      )}
    </ScrollView>
  )
}

/** The shape of a chapter, while its courses are on their way. */
export function RoadmapPlaceholder() {
  const { t } = useTranslation('common')
  return (
    <View accessibilityRole="progressbar" accessibilityLabel={t('common.loading')} style={styles.placeholder}>
      <View style={[styles.shape, styles.heading]} />
      <View style={[styles.shape, styles.card]} />
      {['70%', '55%', '64%', '40%'].map((width) => (
        <View key={width} style={styles.row}>
          <View style={[styles.shape, styles.dot]} />
          <View style={[styles.shape, styles.text, { width: width as `${number}%` }]} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  /** Clear of the character that floats at the right. */
  closing: { alignItems: 'center', gap: spacing.xs, paddingHorizontal: 72, paddingBottom: spacing.lg },
  /** Two lines of like length, where one is just too long. */
  closingText: { maxWidth: 200 },
  placeholder: {
    flex: 1,
    overflow: 'hidden',
    gap: spacing.xxl,
    padding: spacing.screen,
    paddingTop: spacing.xxl,
  },
  shape: { borderRadius: radius.full, backgroundColor: semanticColors.disabled },
  heading: { width: '60%', height: 22 },
  card: { height: 130, borderRadius: 22, backgroundColor: semanticColors.surface },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingLeft: spacing.md,
    paddingBottom: spacing.lg,
  },
  dot: { width: 22, height: 22 },
  text: { height: 16 },
})
