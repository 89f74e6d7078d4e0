import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useRetriedPicture } from '@/ui/useRetriedPicture'
import type { LibraryVocaLesson } from '../data/libraryVocaLesson'
import { LIBRARY_VOCA_MEDIA_VERSION } from '../libraryVocaLessonContent'
import { getWordMediaImageUrl } from '../mediaUtils'
import type { DayStatus } from '../model/dayStatus'
import { ChevronRightIcon } from './icons'

interface LibraryVocaRowProps {
  lesson: LibraryVocaLesson
  day: number
  status: DayStatus
  onPress: (lesson: LibraryVocaLesson, day: number) => void
}

const BADGES = {
  completed: { text: 'library.voca.completed', ground: '#DDF5EA', color: semanticColors.greenDeep },
  current: { text: 'library.voca.start', ground: semanticColors.point, color: semanticColors.white },
  ahead: { text: 'library.voca.notStarted', ground: semanticColors.disabled, color: semanticColors.inkSoft },
} as const

export const LibraryVocaRow = memo(function LibraryVocaRow({
  lesson,
  day,
  status,
  onPress,
}: LibraryVocaRowProps) {
  const { t } = useTranslation('common')
  const { key, onError } = useRetriedPicture()
  const badge = BADGES[status]
  const topic = getTranslated(lesson.topic, lesson.topicI18n)
  const { storageKey } = lesson.words[lesson.thumbnailWordIndex] ?? lesson.words[0]!
  return (
    <PressableScale
      accessibilityLabel={t('library.voca.lesson', { topic })}
      accessibilityHint={t(badge.text)}
      onPress={() => onPress(lesson, day)}
      pressedScale={0.98}
      style={[styles.row, status === 'current' && styles.current]}
      testID={`library-voca-day-${day}`}
    >
      <View style={styles.content}>
        <View style={[styles.thumbnail, status === 'ahead' && styles.ahead]}>
          <Image
            key={key}
            onError={onError}
            source={getWordMediaImageUrl(storageKey, LIBRARY_VOCA_MEDIA_VERSION, 'word')}
            contentFit="cover"
            transition={120}
            style={styles.picture}
          />
        </View>
        <View style={styles.texts}>
          <View style={styles.head}>
            <AppText variant="caption" color="inkFaint" style={styles.day}>
              {t('library.voca.day', { day })}
            </AppText>
            <View style={[styles.badge, { backgroundColor: badge.ground }]}>
              <AppText variant="caption" weight="semibold" style={{ color: badge.color }}>
                {t(badge.text)}
              </AppText>
            </View>
          </View>
          <AppText
            weight="semibold"
            color={status === 'ahead' ? 'inkSoft' : 'ink'}
            numberOfLines={2}
            style={styles.topic}
          >
            {topic}
          </AppText>
        </View>
        <ChevronRightIcon size={20} color={semanticColors.inkFaint} />
      </View>
    </PressableScale>
  )
})

const styles = StyleSheet.create({
  row: {
    borderWidth: 1.5,
    borderColor: semanticColors.line,
    borderRadius: radius.xl,
    backgroundColor: semanticColors.white,
  },
  current: { borderColor: semanticColors.point },
  content: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: 10 },
  ahead: { opacity: 0.6 },
  thumbnail: {
    width: 64,
    height: 64,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: semanticColors.pointSoft,
  },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  day: { fontStyle: 'italic' },
  topic: { lineHeight: 22 },
  badge: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: radius.full },
})
