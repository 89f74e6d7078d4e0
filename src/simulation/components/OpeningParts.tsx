import { type ReactNode, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { ClockShade } from '@/ui/ClockShade'
import { Image } from '@/ui/Image'
import { LinearGradient } from '@/ui/LinearGradient'
import { MovingView, moving, still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { useTimeout } from '../hooks/useTimeout'
import { HandIcon } from './runIcons'

/** A card that nobody taps goes on by itself. */
export const AUTO_CONTINUE_MS = 15_000
const PICTURE_LIMIT_MS = 2500
const breathing = moving({
  animationName: {
    from: { opacity: 0.6, transform: [{ translateY: 8 }, { scale: 0.98 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] },
  },
  animationDuration: '850ms',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
})
const SHADE = ['rgba(0, 0, 0, 0.22)', 'rgba(0, 0, 0, 0.22)', 'rgba(0, 0, 0, 0.7)', 'rgba(0, 0, 0, 0.86)']
const SHADE_STOPS = [0, 0.42, 0.72, 1]

export type PictureSource = string | number | undefined

/** Whether a card's picture has come, has failed or has been waited for long enough. */
export function useSettledPicture(source: PictureSource) {
  const [settled, setSettled] = useState<PictureSource>()
  const isSettled = typeof source !== 'string' || source === '' || settled === source
  const onSettled = () => setSettled(source)
  useTimeout(!isSettled, PICTURE_LIMIT_MS, onSettled)
  return { isSettled, onSettled }
}

type BackdropProps = { source: PictureSource; onSettled: () => void; children: ReactNode }

/** A picture over the whole card, darkened towards the block at its foot. Without one, the film shows through. */
export function OpeningBackdrop({ source, onSettled, children }: BackdropProps) {
  const { height } = useAppWindow()
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.backdrop, { paddingBottom: Math.max(height * 0.09, bottom) }]}>
      {source ? (
        <Image
          source={source}
          contentFit="cover"
          onLoad={onSettled}
          onError={onSettled}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <LinearGradient colors={SHADE} locations={SHADE_STOPS} style={StyleSheet.absoluteFill} />
      <ClockShade />
      <View style={styles.block}>{children}</View>
    </View>
  )
}

/** The invitation to tap, which breathes. */
export function TapPrompt({ label, testID }: { label: string; testID: string }) {
  return (
    <MovingView style={[styles.prompt, !still && breathing]} testID={testID}>
      <HandIcon size={18} color={semanticColors.point} />
      <AppText variant="label" weight="semibold" style={styles.shrinks}>
        {label}
      </AppText>
    </MovingView>
  )
}

/** How far the film is, from 0 to 1. */
export function LoadBar({ progress, testID }: { progress: number; testID: string }) {
  const { t } = useTranslation('video')
  const [fill] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const easing = Easing.out(Easing.cubic)
    const move = Animated.timing(fill, { toValue: progress, duration: 280, easing, useNativeDriver: false })
    move.start()
    return () => move.stop()
  }, [fill, progress])
  const width = fill.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'], extrapolate: 'clamp' })
  return (
    <View style={styles.load}>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, { width }]} testID={testID} />
      </View>
      <AppText variant="label" color="lineStrong" center aria-live="polite">
        {t(progress >= 0.999 ? 'simulation.teachingPrepReady' : 'simulation.teachingPrepLoadingVideo')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'none' },
  block: { gap: spacing.xl, paddingHorizontal: spacing.xl },
  prompt: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: radius.full,
    backgroundColor: semanticColors.white,
    ...shadow.raised,
  },
  shrinks: { flexShrink: 1 },
  load: { gap: spacing.sm },
  track: {
    height: 6,
    overflow: 'hidden',
    borderRadius: radius.full,
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  fill: { flex: 1, borderRadius: radius.full, backgroundColor: semanticColors.point },
})
