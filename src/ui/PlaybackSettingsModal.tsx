import Gauge from 'lucide-react-native/icons/gauge'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import Animated, { Easing, FadeIn, SlideInDown } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { PLAYBACK_SPEEDS } from '@/core/learningPlaybackSettings'
import { AppModal } from '@/platform/modal'
import { AppText } from './AppText'
import { BookIcon, icon } from './icons'
import { PressableScale } from './PressableScale'
import { SettingsSheetHead } from './SettingsSheetHead'
import { SwitchTrack } from './SwitchTrack'
import { semanticColors } from './semanticColors'
import { motion, outline, radius, shadow, spacing, touchTarget } from './tokens'

const GaugeIcon = icon(Gauge)

export type PlaybackSettingsModalProps = {
  visible: boolean
  playbackSpeed: number
  showRoman: boolean
  listeningModeEnabled?: boolean
  onClose: () => void
  onSpeedChange: (speed: number) => void
  onToggleRoman: () => void
  /** Without it there is no row for the study mode. */
  onToggleListeningMode?: () => void
}

/** The sheet behind a player's gear. It holds no setting of its own. */
export function PlaybackSettingsModal({ visible, ...sheet }: PlaybackSettingsModalProps) {
  return (
    <AppModal visible={visible} onRequestClose={sheet.onClose} testID="playback-settings-sheet">
      <Sheet {...sheet} />
    </AppModal>
  )
}

function Sheet({
  playbackSpeed,
  showRoman,
  listeningModeEnabled = false,
  onClose,
  onSpeedChange,
  onToggleRoman,
  onToggleListeningMode,
}: Omit<PlaybackSettingsModalProps, 'visible'>) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={styles.layer}>
      <Animated.View entering={FadeIn.duration(motion.fade)} style={styles.backdrop}>
        <Pressable accessible={false} focusable={false} onPress={onClose} style={styles.fill} />
      </Animated.View>
      <Animated.View
        entering={SlideInDown.duration(motion.sheetOut).easing(Easing.bezier(0.33, 1, 0.68, 1))}
        style={[styles.sheet, { paddingBottom: bottom + spacing.xl }]}
      >
        <SettingsSheetHead onClose={onClose} closeTestID="playback-settings-close" />
        <View style={styles.card}>
          <View style={styles.name}>
            <View style={styles.sign}>
              <GaugeIcon size={20} color={semanticColors.ink} />
            </View>
            <AppText weight="medium">{t('simulation.speed')}</AppText>
          </View>
          <View
            accessibilityRole="radiogroup"
            accessibilityLabel={t('simulation.speed')}
            style={styles.chips}
          >
            {PLAYBACK_SPEEDS.map((speed) => (
              <PressableScale
                key={speed}
                accessibilityRole="radio"
                aria-checked={speed === playbackSpeed}
                onPress={() => onSpeedChange(speed)}
                style={[styles.chip, speed === playbackSpeed && styles.chosenChip]}
                testID={`playback-settings-speed-${speed}`}
              >
                <AppText variant="label" weight="semibold" color={speed === playbackSpeed ? 'white' : 'ink'}>
                  {speed}x
                </AppText>
              </PressableScale>
            ))}
          </View>
        </View>
        <SwitchRow
          sign={<AppText weight="semibold">ab</AppText>}
          label={t('simulation.showRoman')}
          isOn={showRoman}
          onPress={onToggleRoman}
          testID="playback-settings-roman"
        />
        {onToggleListeningMode && (
          <SwitchRow
            sign={<BookIcon size={20} color={semanticColors.ink} />}
            label={t('simulation.listeningMode')}
            isOn={listeningModeEnabled}
            onPress={onToggleListeningMode}
            testID="playback-settings-listening-mode"
          />
        )}
      </Animated.View>
    </View>
  )
}

type SwitchRowProps = { sign: ReactNode; label: string; isOn: boolean; onPress: () => void; testID: string }

function SwitchRow({ sign, label, isOn, onPress, testID }: SwitchRowProps) {
  return (
    <PressableScale
      accessibilityRole="switch"
      accessibilityLabel={label}
      aria-checked={isOn}
      onPress={onPress}
      pressedScale={0.99}
      style={[styles.card, styles.name]}
      testID={testID}
    >
      <View style={styles.sign}>{sign}</View>
      <AppText weight="medium" style={styles.fill}>
        {label}
      </AppText>
      <SwitchTrack isOn={isOn} onColor={semanticColors.ink} offColor="#E5E5E5" />
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  fill: { flex: 1 },
  sheet: {
    gap: spacing.sm,
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.screen,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.sheet,
  },
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  sign: { minWidth: 24, alignItems: 'center' },
  chips: { flexDirection: 'row', gap: spacing.xs + 2 },
  chip: {
    flex: 1,
    minHeight: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: semanticColors.white,
    ...outline,
  },
  chosenChip: { borderColor: semanticColors.ink, backgroundColor: semanticColors.ink },
})
