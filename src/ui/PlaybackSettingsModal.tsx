import Gauge from 'lucide-react-native/icons/gauge'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { PLAYBACK_SPEEDS } from '@/core/learningPlaybackSettings'
import { AppText } from './AppText'
import { BookIcon, icon } from './icons'
import { PressableScale } from './PressableScale'
import { SettingsSheet } from './SettingsSheet'
import { SwitchTrack } from './SwitchTrack'
import { semanticColors } from './semanticColors'
import { outline, radius, spacing, touchTarget } from './tokens'

const GaugeIcon = icon(Gauge)

type PlaybackSettingsModalProps = {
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
export function PlaybackSettingsModal({
  visible,
  playbackSpeed,
  showRoman,
  listeningModeEnabled = false,
  onClose,
  onSpeedChange,
  onToggleRoman,
  onToggleListeningMode,
}: PlaybackSettingsModalProps) {
  const { t } = useTranslation('common')
  return (
    <SettingsSheet
      visible={visible}
      onClose={onClose}
      testID="playback-settings-sheet"
      closeTestID="playback-settings-close"
    >
      <View style={styles.card}>
        <View style={styles.name}>
          <View style={styles.sign}>
            <GaugeIcon size={20} color={semanticColors.ink} />
          </View>
          <AppText weight="medium">{t('simulation.speed')}</AppText>
        </View>
        <View accessibilityRole="radiogroup" accessibilityLabel={t('simulation.speed')} style={styles.chips}>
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
    </SettingsSheet>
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
      <AppText weight="medium" style={styles.label}>
        {label}
      </AppText>
      <SwitchTrack isOn={isOn} onColor={semanticColors.ink} offColor="#E5E5E5" />
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  sign: { minWidth: 24, alignItems: 'center' },
  label: { flex: 1 },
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
