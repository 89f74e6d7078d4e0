import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { PLAYBACK_SPEEDS } from '@/core/learningPlaybackSettings'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { clipColors } from './components/clipLook'

type ClipSpeedPickerProps = {
  visible: boolean
  speed: number
  onChoose: (speed: number) => void
  onClose: () => void
}

/** It closes after a choice too. */
export function ClipSpeedPicker({ visible, speed, onChoose, onClose }: ClipSpeedPickerProps) {
  const { t } = useTranslation(['video', 'common'])
  return (
    <AppModal visible={visible} onRequestClose={onClose} statusBarTranslucent testID="clip-speed-picker">
      <View style={styles.place}>
        <Pressable
          role="button"
          accessibilityLabel={t('common:common.close')}
          onPress={onClose}
          style={styles.veil}
        />
        <View style={styles.panel}>
          <AppText role="heading" variant="heading" color="white" center>
            {t('playback.speed')}
          </AppText>
          {PLAYBACK_SPEEDS.map((choice) => (
            <PressableScale
              key={choice}
              aria-pressed={choice === speed}
              onPress={() => {
                onChoose(choice)
                onClose()
              }}
              style={[styles.choice, choice === speed && styles.chosen]}
              testID={`clip-speed-${choice}`}
            >
              <AppText color="white" weight="medium" center>{`${choice}x`}</AppText>
            </PressableScale>
          ))}
        </View>
      </View>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  panel: {
    width: 280,
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: radius.xl,
    backgroundColor: '#111827',
  },
  choice: {
    minHeight: touchTarget,
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: clipColors.raised,
  },
  chosen: { backgroundColor: clipColors.chosen },
})
