import { type ReactNode, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, PanResponder, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LoggerService } from '@/core/loggerService'
import type { LessonWithProgress } from '@/core/records/lesson'
import { confirmDialog } from '@/platform/dialog'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon, PlayIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useBottomSheetModalAnimation } from '@/ui/useBottomSheetModalAnimation'

export type BaseLessonSettingsModalProps = {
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

const DISMISS_DISTANCE = 50
/** Points in a millisecond. */
const DISMISS_SPEED = 0.5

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
  const [isBusy, setBusy] = useState(false)

  const swipe = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponder: (_, { dy }) => Math.abs(dy) > 4,
        onPanResponderMove: (_, { dx, dy }) => {
          if (dy > 0 && dy > Math.abs(dx)) translateY.setValue(dy)
        },
        onPanResponderRelease: (_, { dx, dy, vy }) => {
          const isDown = dy > Math.abs(dx) && (dy > DISMISS_DISTANCE || vy > DISMISS_SPEED)
          if (isDown) hide(onClose)
          else Animated.spring(translateY, { toValue: 0, useNativeDriver: true }).start()
        },
      }),
    [translateY, hide, onClose],
  )

  const handleActionButtonPress = async () => {
    setBusy(true)
    try {
      await actionButton.onPress()
    } catch (error) {
      LoggerService.error('BaseLessonSettingsModal', 'Error during action execution', error)
      void confirmDialog({ title: t('common:common.error'), text: t('sheet.startFailed') })
    } finally {
      setBusy(false)
    }
  }

  if (!isMounted) return null
  const close = () => hide(onClose)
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
        <View {...swipe.panHandlers} style={styles.strip}>
          <IconButton
            icon={CloseIcon}
            label={t('common:common.close')}
            color={semanticColors.inkSoft}
            disabled={isBusy}
            onPress={close}
          />
          <View style={styles.grabber} />
          <View style={styles.balance} />
        </View>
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
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.sm,
    paddingTop: spacing.sm,
  },
  grabber: { width: 40, height: 5, borderRadius: radius.full, backgroundColor: semanticColors.lineStrong },
  balance: { width: touchTarget },
  scroll: { flexGrow: 1, flexShrink: 1 },
  content: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingVertical: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  emoji: { fontSize: 40, lineHeight: 52 },
  title: { flex: 1 },
  buttons: { gap: spacing.sm, paddingHorizontal: spacing.xl, paddingTop: spacing.md },
})
