import appIcon from '@assets/favicon.png'
import { useEffect, useSyncExternalStore } from 'react'
import { createPortal } from 'react-dom'
import { Image, Pressable, StyleSheet, View, type ViewStyle } from 'react-native'
import { i18n } from '@/core/i18n'
import { useLatestRef } from '@/core/useLatestRef'
import { appState } from '@/platform/appState'
import { APP_FRAME_ID } from '@/platform/modal/appFrameId'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, shadow, spacing } from '@/ui/tokens'
import { prefersStillness } from '@/ui/webMotion'
import type { ShownNotification } from './createSchedule'

const SHOWN_MS = { high: 12_000, max: 60_000 }

type NotificationBannerProps = {
  notification: ShownNotification
  onOpen: () => void
  onClose: () => void
}

/** A notification inside a browser's page, above everything. Its time runs only while the page is in view. */
export function NotificationBanner({ notification, onOpen, onClose }: NotificationBannerProps) {
  const { title, body, picture, priority } = notification
  const isInView = useSyncExternalStore(appState.on, appState.current) === 'active'
  const close = useLatestRef(onClose)
  useEffect(() => {
    if (!isInView) return
    const timer = setTimeout(() => close.current(), SHOWN_MS[priority])
    return () => clearTimeout(timer)
  }, [isInView, priority, close])

  return createPortal(
    <View role="alert" style={[styles.banner, !prefersStillness() && styles.dropping]}>
      <Pressable
        accessibilityRole="button"
        onPress={onOpen}
        style={styles.message}
        testID="notification-banner"
      >
        <Image
          accessibilityLabel=""
          source={picture ? { uri: picture.url } : appIcon}
          style={styles.picture}
        />
        <View style={styles.texts}>
          <AppText variant="label" weight="semibold" numberOfLines={2}>
            {title}
          </AppText>
          <AppText variant="caption" weight="regular" color="inkSoft" numberOfLines={3}>
            {body}
          </AppText>
        </View>
      </Pressable>
      <IconButton
        icon={CloseIcon}
        label={i18n.t('common.close')}
        color={semanticColors.inkFaint}
        size={18}
        onPress={onClose}
        testID="notification-banner-close"
      />
    </View>,
    document.getElementById(APP_FRAME_ID) ?? document.body,
  )
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: spacing.md,
    left: spacing.md,
    right: spacing.md,
    zIndex: 9600,
    paddingRight: spacing.xs,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.xl,
    borderWidth: 1,
    borderColor: semanticColors.line,
    backgroundColor: semanticColors.white,
    ...shadow.raised,
  },
  dropping: {
    animationKeyframes: [{ from: { opacity: 0, transform: 'translateY(-100%)' } }],
    animationDuration: `${motion.sheet}ms`,
    animationTimingFunction: 'ease-out',
  } as unknown as ViewStyle,
  message: {
    flex: 1,
    padding: spacing.md,
    paddingRight: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
  },
  picture: { width: 44, height: 44, borderRadius: radius.md, backgroundColor: semanticColors.pointSoft },
  texts: { flex: 1 },
})
