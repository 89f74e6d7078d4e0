import Play from 'lucide-react-native/icons/play'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { icon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'

const PlayIcon = icon(Play)
const WAVE = [8, 16, 24, 32, 24, 16, 28, 20, 12, 24, 32, 16, 8, 20, 28]

type SoundButtonProps = {
  onPress: () => void
  isPlaying: boolean
  compact?: boolean
  /** How much of the wave there is room for. */
  bars?: number
}

/** Plays the card's recording; the wave is coloured while it sounds. */
export function SoundButton({ onPress, isPlaying, compact = false, bars = WAVE.length }: SoundButtonProps) {
  const { t } = useTranslation('lessons')
  const size = compact ? 44 : 48
  return (
    <PressableScale
      accessibilityLabel={t('renderers.conversationPractice.replay')}
      onPress={onPress}
      style={styles.button}
      testID="btn-card-sound"
    >
      <View style={[styles.play, { width: size, height: size }]}>
        <PlayIcon size={22} color={semanticColors.white} fill={semanticColors.white} strokeWidth={2} />
      </View>
      <View style={styles.wave}>
        {WAVE.slice(0, bars).map((height, place) => (
          <View
            key={place}
            style={[styles.bar, { height: compact ? height * 0.8 : height }, isPlaying && styles.playingBar]}
          />
        ))}
      </View>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing.md,
    padding: 6,
    paddingRight: spacing.xl,
    borderRadius: radius.full,
    backgroundColor: semanticColors.yellowSoft,
  },
  play: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 3,
    borderRadius: radius.full,
    backgroundColor: semanticColors.yellowCaution,
  },
  wave: { height: 32, flexDirection: 'row', alignItems: 'center', gap: 4 },
  bar: {
    width: 4,
    borderRadius: radius.full,
    backgroundColor: '#F3D9A6',
    ...webTransition('background-color', motion.quick),
  },
  playingBar: { backgroundColor: semanticColors.yellowCaution },
})
