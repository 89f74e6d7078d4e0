import { useIsFocused } from 'expo-router'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ClockColor } from '@/ui/ClockColor'
import { Image } from '@/ui/Image'
import { LinearGradient } from '@/ui/LinearGradient'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { LessonHeader } from './LessonHeader'

/** The part of the screen's height above the card. */
export const PICTURE_PART = 0.45

/** A scene's picture is upright, and the face is in its upper half. */
const FACE_IN_VIEW = { top: '40%', left: '50%' } as const

type BackgroundCardLayoutProps = {
  thumbnailUrl: string
  progress: number
  onClose?: () => void
  onSettings: () => void
  children: ReactNode
  footer?: ReactNode
  /** Sits on the card's upper edge and takes none of its room. */
  badge?: ReactNode
  contentTopPadding?: number
  /** Without a footer, leaves no room for one either. */
  collapseFooterWhenEmpty?: boolean
}

/** A card over the scene's picture, so that a word stays with the place it is said in. */
export function BackgroundCardLayout({
  thumbnailUrl,
  progress,
  onClose,
  onSettings,
  children,
  footer,
  badge,
  contentTopPadding = 16,
  collapseFooterWhenEmpty = false,
}: BackgroundCardLayoutProps) {
  const isFocused = useIsFocused()
  const { height } = useAppWindow()
  const { top, bottom } = useSafeAreaInsets()
  const cardTop = height * PICTURE_PART
  return (
    <View style={styles.screen} testID="screen-lesson-content">
      {isFocused && <ClockColor color="light" />}
      <Image
        source={thumbnailUrl}
        contentFit="cover"
        contentPosition={FACE_IN_VIEW}
        transition={160}
        style={[styles.picture, { height: cardTop + radius.sheet }]}
      />
      <LinearGradient colors={['rgba(20, 17, 18, 0.55)', 'rgba(20, 17, 18, 0)']} style={styles.shade} />
      <View style={[styles.card, { marginTop: cardTop }]}>
        <View style={[styles.content, { paddingTop: contentTopPadding }]}>{children}</View>
        {(footer || !collapseFooterWhenEmpty) && (
          <View>
            {footer}
            <View style={{ height: bottom }} />
          </View>
        )}
      </View>
      <View style={[styles.badge, { top: cardTop - BADGE_RISE }]}>{badge}</View>
      <View style={[styles.header, { top }]}>
        <LessonHeader progressPercent={progress} onClose={onClose} onSettings={onSettings} overPicture />
      </View>
    </View>
  )
}

const BADGE_RISE = 18

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: semanticColors.nightSurface },
  picture: { position: 'absolute', top: 0, left: 0, right: 0 },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 140 },
  card: {
    flex: 1,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    overflow: 'hidden',
    ...shadow.sheet,
  },
  content: { flex: 1 },
  badge: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  header: { position: 'absolute', left: 0, right: 0 },
})
