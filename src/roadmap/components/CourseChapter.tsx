import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { AppText } from '@/ui/AppText'
import { ChevronDownIcon } from '@/ui/icons'
import { LinearGradient } from '@/ui/LinearGradient'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing, touchTarget } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import { type Chapter, getCleanTitle } from '../model/coursePath'
import { Connector } from './Connector'
import { RoadmapItem, type RoadmapItemProps } from './RoadmapItem'

interface CourseChapterProps extends Chapter, Pick<RoadmapItemProps, 'onItemPress' | 'onLockedPreviewPress'> {
  /** The episode's place on the path, from 0. */
  place: number
  isLegacy: boolean
  /** Where the chapter begins in the list, and the current item in the chapter. */
  onMeasured: (part: 'chapter' | 'item', top: number) => void
}

const BAND = ['rgba(255, 220, 224, 0.45)', 'rgba(255, 236, 238, 0.2)', 'rgba(255, 236, 238, 0)']

/** One episode. Any but the current one is folded down to its first item until its heading is pressed. */
export function CourseChapter(props: CourseChapterProps) {
  const { course, stops, isCurrent, place, isLegacy, onMeasured } = props
  const { t } = useTranslation('course')
  const [isOpened, setOpened] = useState(false)
  const folds = !isCurrent && !isLegacy
  const isExpanded = !folds || isOpened
  const color = isCurrent || (folds && isOpened) ? 'ink' : 'inkFaint'

  const heading = (
    <>
      <AppText variant="label" weight={isCurrent ? 'semibold' : 'medium'} color={color}>
        {t('roadmap.episode', { number: place + 1 })}
      </AppText>
      <View style={styles.separator} />
      <AppText weight="bold" color={color} numberOfLines={2} style={styles.title}>
        {getCleanTitle(getTranslated(course.title, course.title_i18n))}
      </AppText>
    </>
  )

  return (
    <View
      onLayout={isCurrent ? ({ nativeEvent }) => onMeasured('chapter', nativeEvent.layout.y) : undefined}
      style={[styles.chapter, isLegacy && place > 0 && styles.divided]}
      testID={`course-chapter-${course.id}`}
    >
      {isCurrent && <LinearGradient colors={BAND} locations={[0, 0.6, 1]} style={styles.band} />}
      {folds ? (
        <Pressable
          accessibilityRole="button"
          aria-expanded={isOpened}
          onPress={() => setOpened(!isOpened)}
          style={({ pressed }) => [styles.heading, pressed && styles.pressed]}
          testID="btn-course-chapter-toggle"
        >
          {heading}
          <View style={[styles.chevron, isOpened && styles.turned]}>
            <ChevronDownIcon size={20} color={semanticColors[color]} />
          </View>
        </Pressable>
      ) : (
        <View accessibilityRole="header" style={styles.heading}>
          {heading}
        </View>
      )}
      {stops.length > 0 && <Connector />}
      {(isExpanded ? stops : stops.slice(0, 1)).map((stop, index) => (
        <RoadmapItem
          key={stop.item.id}
          {...stop}
          index={index}
          course={course}
          previewEpisodeNumber={place}
          onItemPress={props.onItemPress}
          onLockedPreviewPress={props.onLockedPreviewPress}
          onLayout={
            stop.look === 'current'
              ? ({ nativeEvent }) => onMeasured('item', nativeEvent.layout.y)
              : undefined
          }
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  chapter: { paddingTop: spacing.sm, paddingHorizontal: spacing.screen },
  divided: { borderTopWidth: 1, borderColor: semanticColors.line },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 280,
    maxHeight: '100%',
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    pointerEvents: 'none',
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: touchTarget },
  pressed: { opacity: 0.7 },
  separator: { width: 1, height: 14, backgroundColor: semanticColors.lineStrong },
  title: { flex: 1 },
  chevron: { ...webTransition('transform', motion.fade) },
  turned: { transform: [{ rotate: '180deg' }] },
})
