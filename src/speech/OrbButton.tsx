import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import Svg, { Circle } from 'react-native-svg'
import { LoggerService } from '@/core/loggerService'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

type OrbSizes = Record<
  'buttonSize' | 'containerSize' | 'donutSize' | 'ringSize' | 'ringStroke' | 'fontSize',
  number
>

const LARGE = {
  buttonSize: 200,
  containerSize: 320,
  donutSize: 236,
  ringSize: 246,
  ringStroke: 12,
  fontSize: 14,
}

export const ORB_BUTTON_SIZE_PRESETS = {
  small: { buttonSize: 120, containerSize: 192, donutSize: 141, ringSize: 151, ringStroke: 8, fontSize: 12 },
  medium: {
    buttonSize: 160,
    containerSize: 256,
    donutSize: 188,
    ringSize: 198,
    ringStroke: 10,
    fontSize: 13,
  },
  large: LARGE,
  custom: LARGE,
} as const satisfies Record<string, OrbSizes>

type OrbButtonProps = {
  isRecording: boolean
  isLoading?: boolean
  isProcessing?: boolean
  onStart: () => Promise<void> | void
  onStop: () => Promise<void> | void
  size?: keyof typeof ORB_BUTTON_SIZE_PRESETS
  /** Diameter in points, with the size "custom". */
  customSize?: number
  defaultColor?: string
  recordingColor?: string
  armingColor?: string
  recordingText?: string
  idleText?: string
  loadingText?: string
  disabled?: boolean
  testID?: string
  /** A parent that moves with the orb can hold these; the orb has its own otherwise. */
  buttonScale?: SharedValue<number>
  donutRing?: SharedValue<number>
  armingProgress?: SharedValue<number>
  showArmingRing?: boolean
  setShowArmingRing?: (isShown: boolean) => void
  isLongPressing?: boolean
  setIsLongPressing?: (isHeld: boolean) => void
}

const HOLD_MS = 300
const AnimatedCircle = Animated.createAnimatedComponent(Circle)

const getSizes = (size: keyof typeof ORB_BUTTON_SIZE_PRESETS, custom: number | undefined): OrbSizes =>
  size !== 'custom' || custom === undefined
    ? ORB_BUTTON_SIZE_PRESETS[size]
    : {
        buttonSize: custom,
        containerSize: 1.6 * custom,
        donutSize: custom + 20.8,
        ringSize: custom + 30.8,
        ringStroke: Math.max(8, custom / 20),
        fontSize: Math.max(12, custom / 15),
      }

/** A large orb to hold while speaking: it starts when it has been held for a moment and stops when it is let go. */
export function OrbButton({
  isRecording,
  isLoading = false,
  isProcessing = false,
  onStart,
  onStop,
  size = 'large',
  customSize,
  defaultColor = '#123C88',
  recordingColor = semanticColors.point,
  armingColor = '#123C88',
  recordingText,
  idleText,
  loadingText,
  disabled = false,
  testID,
  ...held
}: OrbButtonProps) {
  const { t } = useTranslation('lessons')
  const sizes = getSizes(size, customSize)
  const own = { arming: useState(false), scale: useSharedValue(1), donut: useSharedValue(0) }
  const { showArmingRing: isArming = own.arming[0], setShowArmingRing: setArming = own.arming[1] } = held
  const { buttonScale: scale = own.scale, donutRing: pulse = own.donut } = held
  const isHeld = useRef(false)
  const hold = (isHolding: boolean) => {
    isHeld.current = isHolding
    held.setIsLongPressing?.(isHolding)
  }

  useEffect(() => {
    const half = { duration: 800, easing: Easing.inOut(Easing.quad) }
    pulse.value = isRecording
      ? withRepeat(withSequence(withTiming(1, half), withTiming(0.7, half)), -1)
      : withTiming(0, { duration: 150 })
  }, [isRecording, pulse])

  const run = (name: 'onStart' | 'onStop', action: () => Promise<void> | void) =>
    void Promise.resolve()
      .then(action)
      .catch((error: unknown) => LoggerService.error('OrbButton', `${name} error`, error))
  const release = () => {
    scale.value = withSpring(1)
    setArming(false)
    if (!isHeld.current && !isRecording && !held.isLongPressing) return
    hold(false)
    run('onStop', onStop)
  }

  const orb = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }))
  const donut = useAnimatedStyle(() => ({
    opacity: 0.8 * pulse.value,
    transform: [{ scale: 1 + 0.15 * pulse.value }],
  }))
  const { buttonSize, containerSize, donutSize, fontSize } = sizes
  const face = { width: buttonSize, height: buttonSize }

  if (isLoading || isProcessing) {
    return (
      <View style={styles.column} testID={testID}>
        <View style={[styles.face, face, styles.waiting]}>
          <ActivityIndicator size="large" color="#22C55E" />
        </View>
        <Caption
          text={isProcessing ? t('speech.processing') : (loadingText ?? t('speech.loading'))}
          size={fontSize}
        />
      </View>
    )
  }
  const color = isRecording ? recordingColor : defaultColor
  const caption = isRecording
    ? (recordingText ?? t('speech.releaseToStop'))
    : (idleText ?? t('speech.holdToRecord'))
  return (
    <View style={styles.column}>
      <View style={[styles.frame, { width: containerSize, height: containerSize }]}>
        <Animated.View
          style={[styles.donut, { width: donutSize, height: donutSize, borderColor: color }, donut]}
        />
        {isArming && <ArmingRing sizes={sizes} color={armingColor} progress={held.armingProgress} />}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={caption}
          aria-disabled={disabled}
          delayLongPress={HOLD_MS}
          disabled={disabled}
          onPressIn={() => {
            scale.value = withSpring(0.95)
            setArming(true)
          }}
          onLongPress={() => {
            setArming(false)
            hold(true)
            scale.value = withSpring(0.92)
            run('onStart', onStart)
          }}
          onPressOut={release}
          testID={testID}
        >
          <Animated.View
            style={[
              styles.face,
              face,
              { backgroundColor: color, boxShadow: `0px 4px 20px ${defaultColor}` },
              disabled && styles.disabled,
              orb,
            ]}
          />
        </Pressable>
      </View>
      <Caption text={caption} size={fontSize} />
    </View>
  )
}

/** Fills while the orb is held, until it starts. */
function ArmingRing({
  sizes,
  color,
  progress: given,
}: {
  sizes: OrbSizes
  color: string
  progress?: SharedValue<number>
}) {
  const { ringSize, ringStroke } = sizes
  const r = (ringSize - ringStroke) / 2
  const length = 2 * Math.PI * r
  const own = useSharedValue(0)
  const progress = given ?? own
  useEffect(() => {
    progress.value = 0
    progress.value = withTiming(1, { duration: HOLD_MS, easing: Easing.linear })
    return () => {
      progress.value = 0
    }
  }, [progress])
  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - progress.value) }))
  const circle = { cx: ringSize / 2, cy: ringSize / 2, r, strokeWidth: ringStroke, fill: 'none' }
  return (
    <Svg width={ringSize} height={ringSize} style={[styles.ring]}>
      <Circle {...circle} stroke="#E5E7EB" />
      <AnimatedCircle
        {...circle}
        animatedProps={arc}
        stroke={color}
        strokeLinecap="round"
        strokeDasharray={length}
        transform={`rotate(-90 ${ringSize / 2} ${ringSize / 2})`}
      />
    </Svg>
  )
}

const Caption = ({ text, size }: { text: string; size: number }) =>
  text === '' ? null : (
    <AppText center color="inkSoft" style={{ fontSize: size, lineHeight: size * 1.5 }}>
      {text}
    </AppText>
  )

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: spacing.md },
  frame: { alignItems: 'center', justifyContent: 'center' },
  face: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.full },
  waiting: { backgroundColor: semanticColors.night },
  disabled: { opacity: 0.5 },
  donut: { position: 'absolute', borderWidth: 4, borderRadius: radius.full, pointerEvents: 'none' },
  ring: { position: 'absolute', pointerEvents: 'none' },
})
