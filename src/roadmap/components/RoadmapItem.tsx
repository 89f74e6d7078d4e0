import Check from 'lucide-react-native/icons/check'
import Lock from 'lucide-react-native/icons/lock'
import { memo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { type LayoutChangeEvent, Pressable, StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import type { CourseItem, CourseWithItems } from '@/core/records/course'
import { getThumbnailUrl } from '@/core/storageAssetUrl'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { ChevronRightIcon, icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { type SemanticColor, semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useRetriedPicture } from '@/ui/useRetriedPicture'
import { getItemThumbnail, type RoadmapStop } from '../model/coursePath'
import { Connector, RAIL } from './Connector'

export const LockIcon = icon(Lock)
const CheckIcon = icon(Check)
const DOT = 22

export interface RoadmapItemProps extends RoadmapStop {
  /** The item's place in its course, from 0. */
  index: number
  course: CourseWithItems
  /** The episode that has to be completed before a preview opens. */
  previewEpisodeNumber?: number
  onItemPress: (item: CourseItem, status: RoadmapStop['status']) => unknown
  onLockedPreviewPress?: (episode: number) => void
  onLayout?: (event: LayoutChangeEvent) => void
}

/** One item of a course: a card where the learner stands or will begin an episode, else a row on the line. */
export const RoadmapItem = memo(function RoadmapItem(props: RoadmapItemProps) {
  const { item, index, status, look, course, previewEpisodeNumber = 0 } = props
  const { t } = useTranslation('course')
  const title =
    item.itemType === 'simulation'
      ? t('roadmap.fullScene')
      : t('roadmap.sceneTitle', {
          number: index + 1,
          title: getTranslated(item.title, item.title_i18n) || t('roadmap.lesson'),
        })
  const isLast = index === course.items.length - 1
  const testID = `btn-course-roadmap-item-${index + 1}`
  const press = () => props.onItemPress(item, status)

  if (look === 'current' || look === 'preview') {
    const isPreview = look === 'preview'
    const note = isPreview
      ? t('roadmap.completeToStart', { episode: previewEpisodeNumber })
      : t('roadmap.startLesson')
    return (
      <View onLayout={props.onLayout}>
        <PressableScale
          accessibilityLabel={`${title}, ${note}`}
          onPress={isPreview ? () => props.onLockedPreviewPress?.(previewEpisodeNumber) : press}
          style={[styles.card, isPreview ? styles.previewCard : shadow.card]}
          testID={testID}
        >
          <Thumbnail reference={getItemThumbnail(item, course)} place={index + 1} isDimmed={isPreview} />
          <View style={styles.cardText}>
            <AppText weight="bold" color={isPreview ? 'inkFaint' : 'ink'} numberOfLines={2}>
              {title}
            </AppText>
            <AppText variant="label" weight="regular" color="inkFaint" numberOfLines={2}>
              {getTranslated(course.subtitle, course.subtitle_i18n)}
            </AppText>
            <Note text={note} color={isPreview ? 'inkFaint' : 'pointDeep'} isLocked={isPreview} />
          </View>
        </PressableScale>
        {isLast ? <View style={styles.belowCard} /> : <Connector style={styles.belowCard} />}
      </View>
    )
  }

  const isLocked = look === 'locked'
  const note =
    status === 'completed' ? t('roadmap.review') : status === 'in_progress' ? t('roadmap.continue') : ''
  return (
    <View style={styles.row} onLayout={props.onLayout}>
      <Connector style={[styles.line, isLast ? styles.lineToDot : styles.lineThrough]} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[title, isLocked ? t('roadmap.locked') : note].filter(Boolean).join(', ')}
        disabled={isLocked}
        onPress={press}
        style={({ pressed }) => [styles.target, pressed && styles.pressed]}
        testID={testID}
      >
        <CircleDesign isCompleted={status === 'completed'} isLocked={isLocked} />
        <View style={styles.rowText}>
          <AppText weight="bold" color={isLocked ? 'inkFaint' : 'ink'} numberOfLines={2}>
            {title}
          </AppText>
          {note !== '' && <Note text={note} color="inkSoft" />}
        </View>
      </Pressable>
    </View>
  )
})

function Note({ text, color, isLocked = false }: { text: string; color: SemanticColor; isLocked?: boolean }) {
  return (
    <View style={styles.note}>
      {isLocked && <LockIcon size={13} color={semanticColors[color]} strokeWidth={2.4} />}
      <AppText
        variant="label"
        weight={color === 'pointDeep' ? 'semibold' : 'medium'}
        color={color}
        style={styles.noteText}
      >
        {text}
      </AppText>
      {!isLocked && <ChevronRightIcon size={15} color={semanticColors[color]} strokeWidth={2.6} />}
    </View>
  )
}

function CircleDesign({ isCompleted, isLocked }: { isCompleted: boolean; isLocked: boolean }) {
  return (
    <View style={[styles.dot, isCompleted && styles.doneDot]}>
      {isLocked && <LockIcon size={12} color="#9299A5" strokeWidth={2.4} />}
      {isCompleted && <CheckIcon size={13} color={semanticColors.pointDeep} strokeWidth={3.4} />}
      {!isLocked && !isCompleted && <View style={styles.innerDot} />}
    </View>
  )
}

function Thumbnail({ reference, place, isDimmed }: { reference?: string; place: number; isDimmed: boolean }) {
  const uri = getThumbnailUrl(reference, 'roadmapCard')
  const retried = useRetriedPicture()
  const [failedUri, setFailedUri] = useState<string | null>(null)
  return (
    <View style={[styles.thumbnail, isDimmed && styles.dimmed]}>
      {(!uri || uri === failedUri) && (
        <View style={styles.number}>
          <AppText weight="bold" color="white">
            {place}
          </AppText>
        </View>
      )}
      {uri && (
        <Image
          key={retried.key}
          source={{ uri }}
          contentFit="cover"
          transition={200}
          onLoad={() => setFailedUri(null)}
          onError={() => {
            setFailedUri(uri)
            retried.onError()
          }}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  )
}

const centered = { alignItems: 'center', justifyContent: 'center' } as const

const styles = StyleSheet.create({
  row: { paddingBottom: spacing.lg },
  target: { flexDirection: 'row', minHeight: 56 },
  pressed: { opacity: 0.6 },
  line: { position: 'absolute', top: 0 },
  lineThrough: { bottom: 0 },
  lineToDot: { height: DOT / 2 },
  rowText: { flex: 1 },
  dot: {
    ...centered,
    width: DOT,
    height: DOT,
    marginTop: 2,
    marginHorizontal: (RAIL - DOT) / 2,
    borderRadius: radius.full,
    backgroundColor: '#F3F4F6',
  },
  doneDot: { backgroundColor: '#FFECEE' },
  innerDot: { width: 10, height: 10, borderRadius: radius.full, backgroundColor: '#D1D5DB' },
  note: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  noteText: { flexShrink: 1 },
  card: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: '#FFD1D6',
    borderRadius: 22,
    backgroundColor: semanticColors.white,
  },
  previewCard: { borderColor: '#E5E7EB' },
  thumbnail: { ...centered, width: 96, minHeight: 128, backgroundColor: semanticColors.pointSoft },
  dimmed: { opacity: 0.5 },
  number: { ...centered, width: 40, height: 40, borderRadius: radius.full, backgroundColor: '#F47F8D' },
  cardText: {
    flex: 1,
    justifyContent: 'center',
    gap: spacing.xs,
    padding: spacing.md,
    paddingLeft: spacing.lg,
  },
  belowCard: { height: spacing.xxl },
})
