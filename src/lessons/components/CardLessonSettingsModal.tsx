import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { LessonWithProgress } from '@/core/records/lesson'
import { AppText } from '@/ui/AppText'
import { BookIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { BaseLessonSettingsModal } from './BaseLessonSettingsModal'
import { VideoPreviewModal } from './VideoPreviewModal'

type CardLessonSettingsModalProps = {
  isVisible: boolean
  onClose: () => void
  /** Opens the lesson; what fails then is its affair. */
  onStartLesson: (lesson: LessonWithProgress) => void
  lesson: LessonWithProgress
}

/** What a lesson with a video is about, before it starts. */
export function CardLessonSettingsModal({
  isVisible,
  onClose,
  onStartLesson,
  lesson,
}: CardLessonSettingsModalProps) {
  const { t } = useTranslation('lessons')
  const [isPreviewOpen, setPreviewOpen] = useState(false)
  const videoId = lesson.videos?.[0]?.video_id
  return (
    <BaseLessonSettingsModal
      isVisible={isVisible}
      onClose={onClose}
      lesson={lesson}
      onPreview={videoId ? () => setPreviewOpen(true) : undefined}
      actionButton={{
        label: t('sheet.start'),
        icon: <BookIcon size={22} color={semanticColors.white} />,
        onPress: () => onStartLesson(lesson),
      }}
    >
      {!!lesson.subtitle && (
        <View style={styles.box}>
          <AppText variant="label" weight="semibold">
            {t('sheet.description')}
          </AppText>
          <AppText variant="label" weight="regular" color="inkSoft">
            {lesson.subtitle}
          </AppText>
        </View>
      )}
      {videoId && isPreviewOpen && (
        <VideoPreviewModal videoId={videoId} onClose={() => setPreviewOpen(false)} />
      )}
    </BaseLessonSettingsModal>
  )
}

const styles = StyleSheet.create({
  box: {
    gap: spacing.xs,
    padding: spacing.lg,
    borderWidth: 1.5,
    borderColor: semanticColors.line,
    borderRadius: radius.lg,
  },
})
