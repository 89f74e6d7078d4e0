import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LoggerService } from '@/core/loggerService'
import type { LessonWithProgress } from '@/core/records/lesson'
import { useOneAtATime } from '@/core/useOneAtATime'
import { confirmDialog } from '@/platform/dialog'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon, PlayIcon } from '@/ui/icons'
import { SheetHandle } from '@/ui/SheetHandle'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useBottomSheetModalAnimation } from '@/ui/useBottomSheetModalAnimation'
import { useSheetPull } from '@/ui/useSheetPull'

type BaseLessonSettingsModalProps = {
  isVisible: boolean
  /** Called once the sheet has slid away. */
  onClose: () => void
  lesson: LessonWithProgress
  /** Part of the window's height. */
  sheetHeightRatio?: number
  /** Opens the preview of the lesson's first video; without it there is no button for it. */
  onPreview?: () => void
  children?: ReactNode
  actionButton: { onPress: () => Promise<void> | void; label: string; icon?: ReactNode }
}

/** A sheet about a lesson, with one thing to do. */
export function BaseLessonSettingsModal({
  isVisible,
  onClose,
  lesson,
  sheetHeightRatio = 0.4,
  onPreview,
  children,
  actionButton,
}: BaseLessonSettingsModalProps) {
  const { t } = useTranslation(['lessons', 'common'])
  const { height } = useAppWindow()
  const { bottom } = useSafeAreaInsets()
  const sheetHeight = height * sheetHeightRatio + bottom
  const { isMounted, translateY, hide } = useBottomSheetModalAnimation(isVisible, {
    hiddenOffset: sheetHeight,
  })

  const close = () => hide(onClose)
  const { pull } = useSheetPull(close, { offset: translateY, distance: 50 })

  const [handleActionButtonPress, isBusy] = useOneAtATime(async () => {
    try {
      await actionButton.onPress()
    } catch (error) {
      LoggerService.error('BaseLessonSettingsModal', 'Error during action execution', error)
      void confirmDialog({ title: t('common:common.error'), text: t('sheet.startFailed') })
    }
  })

  if (!isMounted) return null
  return (
    <AppModal visible onRequestClose={close} testID="lesson-sheet">
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('common:common.close')}
        disabled={isBusy}
        onPress={close}
        style={styles.backdrop}
      />
      <Animated.View
        style={[
          styles.sheet,
          { minHeight: sheetHeight, paddingBottom: bottom + spacing.lg, transform: [{ translateY }] },
        ]}
      >
        <SheetHandle pull={pull}>
          <IconButton
            icon={CloseIcon}
            label={t('common:common.close')}
            color={semanticColors.inkSoft}
            disabled={isBusy}
            onPress={close}
            style={styles.close}
          />
        </SheetHandle>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          <View style={styles.head}>
            <AppText style={styles.emoji}>{lesson.emoji || '📚'}</AppText>
            <AppText variant="heading" accessibilityRole="header" style={styles.title}>
              {lesson.title}
            </AppText>
          </View>
          {children}
        </ScrollView>
        <View style={styles.buttons}>
          {onPreview && (
            <Button
              kind="secondary"
              title={t('sheet.withVideo')}
              icon={<PlayIcon size={22} color={semanticColors.ink} />}
              disabled={isBusy}
              onPress={onPreview}
              testID="btn-lesson-video"
            />
          )}
          <Button
            kind="dark"
            title={isBusy ? t('sheet.checking') : actionButton.label}
            icon={actionButton.icon}
            disabled={isBusy}
            onPress={handleActionButtonPress}
            testID="btn-lesson-start"
          />
        </View>
      </Animated.View>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    marginTop: 'auto',
    maxHeight: '90%',
    userSelect: 'none',
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  close: { marginTop: -spacing.lg, marginLeft: spacing.sm },
  scroll: { flexGrow: 1, flexShrink: 1 },
  content: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingVertical: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  emoji: { fontSize: 40, lineHeight: 52 },
  title: { flex: 1 },
  buttons: { gap: spacing.sm, paddingHorizontal: spacing.xl, paddingTop: spacing.md },
})
