import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CourseEvents } from '@/core/analyticsEvents'
import { LoggerService } from '@/core/loggerService'
import { usePostHogCapture } from '@/core/usePostHogCapture'
import { confirmDialog } from '@/platform/dialog'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { ButtonPair } from '@/ui/ButtonPair'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { TextField } from '@/ui/TextField'
import { fonts, radius, shadow, spacing, typeScale } from '@/ui/tokens'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { fadingIn } from './pathMotion'

interface HomeLearningPathNextCourseFeedbackModalProps {
  visible: boolean
  completedCount: number
  lessonCount: number
  onClose: () => void
}

/** Asks what should come next. A text that is not sent is kept for the next time. */
export function HomeLearningPathNextCourseFeedbackModal({
  visible,
  completedCount,
  lessonCount,
  onClose,
}: HomeLearningPathNextCourseFeedbackModalProps) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const keyboard = useKeyboardOffset()
  const { capture } = usePostHogCapture()
  const [text, setText] = useState('')
  const feedback = text.trim()

  const submit = () => {
    capture(CourseEvents.NEXT_COURSE_FEEDBACK_SUBMIT, {
      feedback,
      feedback_length: feedback.length,
      completed_lessons: completedCount,
      total_lessons: lessonCount,
    })
    LoggerService.info('HomeLearningPathScreen', 'User submitted next course feedback', {
      hasFeedback: feedback !== '',
      feedbackLength: feedback.length,
    })
    setText('')
    onClose()
    void confirmDialog({ title: t('home.feedback.received'), text: t('home.feedback.receivedText') })
  }
  return (
    <AppModal visible={visible} onRequestClose={onClose}>
      <MovingView style={[styles.layer, fadingIn]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('buttons.close')}
          onPress={onClose}
          style={styles.backdrop}
        />
        <View style={[styles.card, { marginBottom: Math.max(bottom, keyboard + spacing.lg) }]}>
          <AppText variant="heading" accessibilityRole="header">
            {t('home.feedback.title')}
          </AppText>
          <AppText variant="label" weight="regular" color="inkSoft">
            {t('home.feedback.text')}
          </AppText>
          <TextField
            accessibilityLabel={t('home.feedback.text')}
            autoFocus
            maxLength={500}
            multiline
            onChangeText={setText}
            placeholder={t('home.feedback.placeholder')}
            placeholderTextColor={semanticColors.inkFaint}
            style={styles.input}
            testID="home-feedback-input"
            value={text}
          />
          <ButtonPair>
            <Button kind="secondary" title={t('home.feedback.cancel')} onPress={onClose} />
            <Button
              title={t('home.feedback.submit')}
              disabled={feedback === ''}
              onPress={submit}
              testID="home-feedback-submit"
            />
          </ButtonPair>
        </View>
      </MovingView>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(45, 31, 31, 0.45)' },
  card: {
    marginHorizontal: spacing.lg,
    padding: spacing.xl,
    gap: spacing.sm,
    borderRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.raised,
  },
  input: {
    height: 120,
    marginVertical: spacing.sm,
    padding: spacing.md,
    borderWidth: 1.5,
    borderColor: semanticColors.line,
    borderRadius: radius.lg,
    textAlignVertical: 'top',
    fontFamily: fonts.regular,
    fontSize: typeScale.body.fontSize,
    lineHeight: typeScale.body.lineHeight,
    color: semanticColors.ink,
  },
})
