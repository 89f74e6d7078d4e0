import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { BookIcon } from '@/ui/icons'
import { LinearGradient } from '@/ui/LinearGradient'
import { MovingView, moving, still } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'

const LOOKS = {
  dark: { colors: [semanticColors.point, '#FB318C', '#7A5BFF'], glow: '#FB318C' },
  light: { colors: ['#FFA8A8', '#C7A8FF', '#9CB6FF'], glow: '#A78BFA' },
}

const sweeping = moving({
  animationName: {
    from: { transform: [{ translateX: -180 }, { skewX: '-20deg' }] },
    to: { transform: [{ translateX: 180 }, { skewX: '-20deg' }] },
  },
  animationDuration: '2400ms',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
})

/** Opens the notes on grammar and words of a line. */
export function HelpGradientButton({
  onPress,
  testID,
  appearance = 'dark',
  shimmers = false,
}: {
  onPress: () => void
  testID?: string
  appearance?: keyof typeof LOOKS
  /** A band of light sweeps across it. */
  shimmers?: boolean
}) {
  const { t } = useTranslation('lessons')
  const { isTight } = useAppWindow()
  const { colors, glow } = LOOKS[appearance]
  const color = appearance === 'light' ? 'ink' : 'white'
  return (
    <PressableScale
      accessibilityLabel={`${t('speech.breakItDown')}, ${t('speech.openNotes')}`}
      hitSlop={10}
      onPress={onPress}
      style={[styles.button, { boxShadow: `0px 0px 8px ${glow}` }]}
      testID={testID}
    >
      <LinearGradient
        colors={colors}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={[styles.face, isTight && styles.tight]}
      >
        {shimmers && !still && <MovingView style={[styles.band, sweeping]} />}
        {isTight ? (
          <BookIcon size={20} color={semanticColors[color]} />
        ) : (
          <AppText variant="label" weight="bold" color={color} center>
            {t('speech.breakItDown')}
          </AppText>
        )}
      </LinearGradient>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  button: { borderRadius: radius.full },
  face: {
    minWidth: 96,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
    overflow: 'hidden',
  },
  tight: { minWidth: 44 },
  band: { position: 'absolute', top: 0, bottom: 0, width: 60, backgroundColor: 'rgba(255, 255, 255, 0.24)' },
})
